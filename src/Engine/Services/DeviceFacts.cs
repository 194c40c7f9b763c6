using System.Numerics;
using System.Reflection;

namespace Engine;

public enum ScreenOrientation { Landscape, Portrait }

/// <summary>The name under which advertisers know this machine, or why there is none.</summary>
public readonly record struct AdvertisingId(string Id, bool MayTrack, string Error = "");

/// <summary>What the game knows about the machine it runs on. Whoever opens the window fills it in; tests may too.</summary>
public sealed class DeviceFacts(PersistentFiles files)
{
    // Beside the preferences, not in them: those are wiped on a first start.
    const string IdFile = "device-id";

    string? m_id;
    float m_dpi = 96;

    /// <summary>Stays the same on this machine.</summary>
    public string Id
    {
        get => m_id ??= ReadOrMakeId();
        set => m_id = value;
    }

    public string ProductName { get; set; } = Assembly.GetEntryAssembly()?.GetName().Name ?? "";

    public string Version { get; set; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>The system's language as a code such as "pt-BR" or "pt".</summary>
    public string LanguageCode { get; set; } = "en";

    /// <summary>The system's language as a plain English name such as "Portuguese"; "Unknown" when we have no name for it.</summary>
    public string Language => LanguageNames.Of(LanguageCode);

    /// <summary>In pixels.</summary>
    public Vector2 ScreenSize { get; set; } = new(1280, 720);

    /// <summary>How far the device itself covers each side of the screen, in pixels.</summary>
    public Edges CoveredEdges { get; set; }

    /// <summary>Pixels per inch, always above 0: systems that do not know say 0.</summary>
    public float Dpi
    {
        get => m_dpi;
        set => m_dpi = value > 0 ? value : 96;
    }

    public Clipboard Clipboard { get; set; } = new();

    /// <summary>Whether the machine says that it has a network; what is asked for there may still not answer.</summary>
    public bool HasNetwork { get; set; } = true;

    /// <summary>What <see cref="AskAdvertisingId"/> answers. Desktops have none.</summary>
    public AdvertisingId AdvertisingId { get; set; } = new("", MayTrack: false);

    /// <summary>Some machines ask the player first, so the answer comes in a later frame.</summary>
    public void AskAdvertisingId(Action<AdvertisingId> answer) => Runtime.Current.Context.Post(() => answer(AdvertisingId));

    public ScreenOrientation Orientation => ScreenSize.X >= ScreenSize.Y ? ScreenOrientation.Landscape : ScreenOrientation.Portrait;

    string ReadOrMakeId()
    {
        var id = Guid.NewGuid().ToString("N");
        try
        {
            if (files.FileExists(IdFile) && Guid.TryParse(files.ReadText(IdFile), out var stored)) return stored.ToString("N");
            files.WriteText(IdFile, id);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // An id for this run is better than none.
        }

        return id;
    }
}
