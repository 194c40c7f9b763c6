using System.Text.Json;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The files without which the game would load for ever, or play by wrong rules and store what comes of it.</summary>
static class Installation
{
    const string List = "DataFiles.txt";

    /// <summary>The path of one that is missing or incomplete, or none. Any thread may ask.</summary>
    public static string? FindDamagedFile(Resources resources)
    {
        using var list = new StreamReader(typeof(Installation).Assembly.GetManifestResourceStream(List)!);
        while (list.ReadLine() is { } file)
        {
            if (!IsWhole(resources.FullPath(file))) return file;
        }

        return null;
    }

    /// <summary>Tells the player what to do about it.</summary>
    public static string Describe(string damagedFile)
    {
        var sentence = Localization.GetTranslation(TB_STR_FILE_DAMAGED);
        // The texts may be what is missing.
        if (sentence == TB_STR_FILE_DAMAGED) sentence = "Tumbloo can’t use its file {0}. Please install the game again.";
        return string.Format(sentence, damagedFile);
    }

    static bool IsWhole(string path)
    {
        try
        {
            if (Path.GetExtension(path) != ".json") return new FileInfo(path).Length > 0;
            using var text = JsonDocument.Parse(File.ReadAllText(path));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            return false;
        }
    }
}
