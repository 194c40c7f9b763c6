/*
 * Puts the text styles and the choice of rating question into LocalSettings, and reads them back
 * from there. Load has to run first, as it fills the entries that GetFontMaterial and
 * ShowDoubleOptionRateme look up. Writing and reading build their keys with the same methods, so a
 * changed name stays in step on both sides.
 */
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>What the data may say about the look of the interface.</summary>
public sealed class UISettings
{
    /// <summary>Whether players who are asked for a rating get two answers to choose from.</summary>
    public bool m_showDoulbOptionsRateme;

    public static void Load(string path)
    {
        var settings = SettingsFile.Read<UISettings>(path);
        // The styles are built in code by StyleOf; the file decides only the rating question.
        foreach (var id in Enum.GetValues<FontMaterialId>()) LocalSettings.Add(GetFontMaterialKey(id), StyleOf(id));
        LocalSettings.Add(GetRateMeSettingKey(), settings.m_showDoulbOptionsRateme);
    }

    /// <summary>
    /// The member's name is part of the key: BlueOutline gives ui.font.material.BlueOutline, so
    /// renaming a member changes its key.
    /// </summary>
    public static KeyInfo GetFontMaterialKey(FontMaterialId id) => new(Type.Material, $"ui.font.material.{id}");

    public static KeyInfo GetRateMeSettingKey() => new(Type.Bool, "rateme.show_double");

    public static TextStyle GetFontMaterial(FontMaterialId id) => LocalSettings.GetMaterial(GetFontMaterialKey(id)) ?? Looks.Text;

    public static bool ShowDoubleOptionRateme() => LocalSettings.GetBool(GetRateMeSettingKey());

    /// <summary>The looks of texts that can be asked for by number.</summary>
    public enum FontMaterialId
    {
        Default = 0,
        BlueOutline = 1,
        ButtonOutlineWhite = 2,
        GoldGradient = 3,
        GreenOutline = 4,
        PlainBrown = 5,
        PlainWhite = 6,
        PopupPlainText = 7,
        PopupTitle = 8,
        PurpleOutline = 9,
        RedOutline = 10,
        CommonOutlineWhite = 11,
    }

    /// <summary>
    /// Default, ButtonOutlineWhite and CommonOutlineWhite have no case of their own and get the
    /// plain text style, as would a new member.
    /// </summary>
    static TextStyle StyleOf(FontMaterialId id) => id switch
    {
        FontMaterialId.BlueOutline => Outlined(Palette.Blue),
        FontMaterialId.GoldGradient => Looks.Title with { Face = Color.Parse("#fff3b0"), FaceBelow = Palette.Gold, Outline = Palette.DarkBrown },
        FontMaterialId.GreenOutline => Outlined(Palette.Green),
        FontMaterialId.PlainBrown or FontMaterialId.PopupPlainText => Looks.OnCard,
        FontMaterialId.PlainWhite => Looks.OnBar,
        FontMaterialId.PopupTitle => Looks.Title,
        FontMaterialId.PurpleOutline => Outlined(Palette.Violet),
        FontMaterialId.RedOutline => Outlined(Palette.Red),
        _ => Looks.Text,
    };

    /// <summary>
    /// The outline is an even mix of the given colour and black.
    /// </summary>
    static TextStyle Outlined(Color color) => Looks.Text with { Outline = Color.Blend(color, Color.Black, 0.5f) };
}
