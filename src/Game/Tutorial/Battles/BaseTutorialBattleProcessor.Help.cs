namespace Tumbloo.Tutorial;

// What helps the player through the whole match.
public partial class BaseTutorialBattleProcessor
{
    // In square metres. So much room the player's creatures have in the first picture before they hide all others.
    const float Room = 30;

    // As much more as the player could see by turning the wheel.
    const float MostOverview = 1.65f;

    const float LongestPause = 7;

    static bool IsPlaying => GameManager.Instance is { IsPaused: false, GameHasEnded: false };

    /// <summary>A bubble at the button of a spell.</summary>
    protected void AddSpellHint(SpellID spell, string text) =>
        AddTooltip($"{spell}Spell", text, addedSize: new(-44), inDaylight: true).sceneObjectFinder = () => GUIManager.instance?.GetSpellButton(spell);

    /// <summary>Also lets the button shine.</summary>
    /// <param name="untilItIsCast">Otherwise both stay for the rest of the match.</param>
    protected IEnumerator<Wait> ShowSpellHint(SpellID spell, bool untilItIsCast)
    {
        // Whoever lost a match may have missed the level that brings it.
        if (Human?.playerConfiguration.HasSpell(spell) != true) yield break;
        var casted = ListenForCast(spell);
        var light = new SpellLight((Control)GUIManager.instance!.GetSpellButton(spell), dimsOthers: false);
        AtEnd(light.PutOut);
        ActivateAndAnimateItem($"{spell}Spell");
        if (!untilItIsCast) yield break;
        yield return StepDelay($"On{spell}Tooltip");
        DeactivateAttentionItem($"{spell}Spell");
        yield return Wait.Until(casted);
        light.PutOut();
    }

    /// <summary>The more creatures the player has, and the larger they are, the more of the arena is seen.</summary>
    IEnumerator<Wait> KeepOverview()
    {
        yield return Wait.For(WaitForGameStart());
        for (var shown = 1f; ;)
        {
            yield return Wait.Seconds(0.5);
            if (!IsPlaying || Human is not { } player || CamController.instance is not { } camera) continue;
            var wanted = Math.Min(MostOverview, MathF.Sqrt(player.GetAliveGlubs.Sum(glub => glub.sizeFactor * glub.sizeFactor) / Room));
            // Never while the player aims, and in few steps: whoever goes nearer again wants to.
            if (wanted < shown + 0.1f || Game.Input.IsDown()) continue;
            shown = wanted;
            camera.ZoomOut(seconds: 1.2, shown);
        }
    }

    /// <summary>Whoever has mana and doesn't know what to do is shown again how to cast.</summary>
    IEnumerator<Wait> RemindOfCasting()
    {
        for (var idle = 0f; ; idle += Game.Clock.FrameSeconds)
        {
            yield return Wait.NextFrame;
            if (!IsPlaying || !IsEnabledForTutorial(SpellID.Offspring) || Game.Input.IsDown() || GUIManager.instance is not { } hud
                || Human is not { } player || player.manaPoints < player.maxManaPoints) idle = 0;
            else if (idle > LongestPause)
            {
                hud.SpellsPanel.Guide.Show(hud.GetSpellButton(SpellID.Offspring).Get<SpellButton>());
                idle = 0;
            }
        }
    }
}
