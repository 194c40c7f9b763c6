using Tumbloo.Tutorial;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the popups that explain artefacts, each with a picture that says the same.</summary>
public static class ArtefactTutorialPopups
{
    /// <summary>In the main menu. Its button leads to the first gift.</summary>
    public static Control Introduction() =>
        Build(TB_STR_ARTEFACT_TUTORIAL_1_TITLE, TB_STR_ARTEFACT_TUTORIAL_1_TEXT, Gift(), PopupCard.Ok(TB_STR_ARTEFACT_TUTORIAL_BUTTON_TEXT));

    /// <summary>On the page of a race, before the gift.</summary>
    public static Control Slots()
    {
        var slots = new Row { Spacing = 60 };
        foreach (var (isActive, isUnlocked) in new[] { (false, true), (true, true), (false, false) })
        {
            var slot = ArtefactSlotVisual.Build(190);
            slot.Get<ArtefactSlotVisual>().Init(isActive, isUnlocked, hasNews: false);
            slots.Children.Add(slot);
        }

        return Build(TB_STR_ARTEFACT_TUTORIAL_2_TITLE, TB_STR_ARTEFACT_TUTORIAL_2_TEXT, slots);
    }

    /// <summary>On the page of a race, after the gift.</summary>
    public static Control Kinds()
    {
        var (active, passive) = (ArtefactTemplates.Card(220), ArtefactTemplates.Card(220));
        return Build(TB_STR_ARTEFACT_TUTORIAL_3_TITLE, TB_STR_ARTEFACT_TUTORIAL_3_TEXT, new Row
        {
            Spacing = 130,
            Children = { active, passive },
            Components =
            {
                new ArtefactTutorialPopup3 { ArtefactVisualActive = active.Get<ArtefactVisual>(), ArtefactVisualPassive = passive.Get<ArtefactVisual>() },
            },
        });
    }

    /// <summary>At an artefact that can be put in.</summary>
    public static Control PutIn(string artefactId) =>
        Build(TB_STR_ARTEFACT_TUTORIAL_6_TITLE, TB_STR_ARTEFACT_TUTORIAL_1_TEXT, Gift(artefactId));

    /// <summary>In the main menu, when the player knows the first artefact.</summary>
    public static Control Chests()
    {
        var chests = new Row { Spacing = 70 };
        foreach (var chest in (string[])["ArtefactsSmall", "ArtefactsPremium"])
            chests.Children.Add(new Image { Picture = Picture.At($"Art/Chests/{chest}.svg"), Size = new(290) });
        return Build(TB_STR_ARTEFACT_TUTORIAL_4_TITLE, TB_STR_ARTEFACT_TUTORIAL_4_TEXT, chests);
    }

    /// <summary>In the shop, at the first artefact that fits one tribe only.</summary>
    public static Control Tribes()
    {
        var signs = new Row { Spacing = 44 };
        foreach (var tribe in ArtefactVisualSettings.TribeSettings) signs.Children.Add(new Image { Picture = tribe.sprite, Size = new(150) });
        return Build(TB_STR_ARTEFACT_TUTORIAL_5_TITLE, TB_STR_ARTEFACT_TUTORIAL_5_TEXT, signs);
    }

    static Control Gift(string? artefactId = null)
    {
        var card = ArtefactTemplates.Card(260);
        card.Components.Add(new ArtefactTutorialPopup1 { ArtefactVisual = card.Get<ArtefactVisual>(), ArtefactId = artefactId });
        return card;
    }

    static Control Build(string title, string text, Control picture, TextButton? ok = null)
    {
        ok ??= PopupCard.Ok();
        var stage = ArtefactTemplates.RarityPlate(new(880, 360));
        ArtefactTemplates.SetRarity(stage, nameof(GlubRarity.Epic));
        stage.Children.Add(picture);
        var card = new PopupCard(title)
        {
            Padding = new(40, 48, 40, 0),
            Spacing = 34,
            Children = { stage, PopupCard.Text(text, longestLine: 820), ok },
        };
        return PopupMotion.OnVeil(new TutorialPopup { Area = card, OkButton = ok });
    }
}
