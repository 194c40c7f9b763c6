/*
 * Builds the sky's effects as children of one object: two dark skies, two kinds of lightning and
 * rain. The SkyEffectsController on the parent gets them all and later picks the darker sky and
 * the brighter lightning for the worlds listed as bright.
 */
namespace Tumbloo;

/// <summary>What the sky shows when somebody calls for darkness, lightning or rain.</summary>
static class SkyEffectsLook
{
    public static SceneObject Build()
    {
        var (dark, darker) = (DarkSky("Dark Sky", 0.7f), DarkSky("Even Darker Sky", 1));
        var (dim, bright) = (Flashes("Dark Lightning", 0.45f), Flashes("Bright Lightning", 0.8f));
        var rain = new Weather { kind = WeatherKind.Rain, color = Color.Parse("#d8ecffc0"), amount = 3 }.BuildParticles();
        // It has to reach the ground from the top of the arena.
        (rain.PlaysAtOnce, rain.Lifetime, rain.StartSpeed) = (false, 1.6f, (19, 23));
        // Together with PlaysAtOnce set to false this leaves no drop in the air until the
        // controller calls Play.
        rain.Stop(clear: true);
        var sky = new SceneObject("Sky Effects") { Children = { dark.Object, darker.Object, dim, bright, rain } };
        // The parent stays active, so the controller's Frame goes on while its effects rest.
        foreach (var effect in sky.Children) effect.Active = false;
        sky.Components.Add(new SkyEffectsController
        {
            OriginalDarkSkyAnimator = dark,
            EvenDarkerSkyAnimator = darker,
            DarkLightningAnimation = dim,
            BrightLightningAnimation = bright,
            RainParticles = rain,
            BrightWorlds =
            [
                WorldID.TutorialWorld, WorldID.LevelOne, WorldID.LevelTwo, WorldID.LevelThree, WorldID.LevelFive,
                WorldID.LevelSix, WorldID.LevelSeven, WorldID.LevelEight, WorldID.LevelThirteen,
            ],
        });
        return sky;
    }

    /// <summary>
    /// Clear leads to Darken when the flag is set. Darken leaves at its end, so even a very short
    /// request darkens fully before it clears up. A flag set again during Clear up takes effect
    /// once Clear is reached.
    /// </summary>
    static Animator DarkSky(string name, float darkness)
    {
        // Starts with alpha 0, the value from which Darken fades in.
        var sky = new Backdrop { Name = name, Picture = Picture.At("Art/Effects/DarkSky.svg"), Shade = Color.White.WithAlpha(0) };
        var animator = new Animator
        {
            Target = sky,
            States =
            [
                new("Clear", null, new AnimatorWay("Darken") { Flag = "enabled" }),
                new("Darken", Fade(0, darkness), new AnimatorWay("Clear up") { Flag = "enabled", FlagIs = false, AtEnd = true }),
                new("Clear up", Fade(darkness, 0), new AnimatorWay("Clear") { AtEnd = true }),
            ],
        };
        sky.Components.Add(animator);
        return animator;
    }

    /// <summary>
    /// Clear up begins at the darkness where Darken ended, so the sky doesn't jump between the two.
    /// </summary>
    static Clip Fade(float from, float to) =>
        new Clip().Change<Backdrop>(Curve.Smooth(from, to, 0.6f), (sky, alpha) => sky.Shade = Color.White.WithAlpha(alpha));

    /// <summary>
    /// Brightness weakens just the light over the sky; the bolt itself is equally bright in both
    /// kinds.
    /// </summary>
    static SceneObject Flashes(string name, float brightness) => new(name)
    {
        Components = { new Lightning { Brightness = brightness, Color = Color.Parse("#eaf4ff") } },
    };
}
