#:project ../../../../src/Game/Game.csproj
#:property PublishAot=false

// Paints the worlds' pictures for the main menu: a view of each world's own arena, with rounded corners.
// After a change of an arena: dotnet run assets/Art/Worlds/source/Paint.cs

using System.Numerics;
using Engine;
using SkiaSharp;
using Tumbloo;

const int width = 960;
const int height = 592;
const float corner = 42;

// Where the camera looks, and half the height of what it sees.
var views = new Dictionary<string, (float x, float y, float size)>
{
    ["CoralCove"] = (-9.5f, 3.2f, 3.9f),
    ["SunnyHollow"] = (-0.9f, 3.3f, 3.7f),
    ["SunflowerFields"] = (0, 2.6f, 3.6f),
    ["SandyShore"] = (1.2f, 4.2f, 3.7f),
    ["MushroomMarsh"] = (0, 4, 3.5f),
    ["CopperCanyon"] = (0.6f, 3.5f, 3.8f),
    ["FrostyPeaks"] = (16, 2.5f, 4),
    ["JungleRuins"] = (0, 4.1f, 3.5f),
    ["StormyCliffs"] = (-2.6f, 3.3f, 3.6f),
    ["MoonlitMeadow"] = (3.2f, 3, 3.8f),
    ["MossyWoods"] = (8.4f, 2.8f, 3.8f),
    ["CloudKingdom"] = (-0.5f, 3.4f, 3.6f),
};

var folder = Path.GetDirectoryName(Path.GetDirectoryName((string)AppContext.GetData("EntryPointFilePath")!)!)!;
using var game = new Runtime(new() { Seed = 1 });
game.Device.ScreenSize = new(width, height);
PhysicsLayers.Arrange(game.Physics.Layers);
BattleEffects.AddTo(game.Resources);
WorldTemplates.AddTo(game.Resources);
foreach (var world in SettingsFile.Read<WorldsDatabase>("Settings/Worlds/WorldsDatabase").allWorlds)
{
    var arena = world.m_arenaNames[0];
    if (args.Length > 0 && !args.Contains(arena)) continue;
    var (x, y, size) = views.GetValueOrDefault(arena, (0, 2.6f, 4));
    game.Scenes.Register(arena, () => [new SceneObject("Camera")
    {
        LocalPosition = new(x, y),
        Components = { new Camera { Size = size } },
    }, game.Resources.Template("Arenas/" + arena)!()]);
    game.Scenes.Load(arena);
    // Until its weather is there.
    for (var step = 0; step < 400; step++) game.Frame(Clock.StepSeconds);

    using var surface = SKSurface.Create(new SKImageInfo(width, height));
    surface.Canvas.ClipRoundRect(new(new(0, 0, width, height), corner), antialias: true);
    game.Frame(0, surface.Canvas);
    using var image = surface.Snapshot();
    using var data = image.Encode(SKEncodedImageFormat.Webp, 88);
    File.WriteAllBytes(Path.Combine(folder, world.worldID + ".webp"), data.ToArray());
}
