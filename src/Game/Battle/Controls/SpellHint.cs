namespace Tumbloo;

/// <summary>Explains a spell while the mouse rests on its button.</summary>
public sealed class SpellHint(SpellID spell) : Component
{
    const float RestSeconds = 0.3f;

    // Read by then, it no longer covers the arena.
    const float LeaveSeconds = 6;

    float m_restedFor;
    Control? m_bubble;

    protected override void Frame(float seconds)
    {
        var button = (Control)Object;
        // What a refused press says rises where the bubble would be.
        var rests = Game.Interface.IsOver(button) && !Game.Input.IsDown() && !button.Canvas!.Children.Any(other => other.Find<FadeOutUI>() != null);
        m_restedFor = rests ? m_restedFor + Game.Clock.UnscaledFrameSeconds : 0;
        var isShown = m_restedFor is >= RestSeconds and < LeaveSeconds;
        if (isShown == (m_bubble?.Active ?? false)) return;
        m_bubble ??= Bubble();
        m_bubble.Active = isShown;
        if (isShown) Tween.Run(this, 0.16, Ease.OutBack, part => m_bubble.LocalScale = new(0.6f + 0.4f * part));
    }

    Control Bubble()
    {
        var bubble = SpellButtons.BubbleAbove();
        bubble.Get<Tooltip>().Caption.Text = $"<b><size=125%>{SpellSettings.GetTitle(spell)}</size></b>\n{SpellSettings.GetDescription(spell)}{LevelToReach()}";
        return Game.Scenes.Add(bubble, Object);
    }

    /// <summary>Where the player's race learns it, as long as it hasn't.</summary>
    string LevelToReach()
    {
        var (metagame, race) = (MetagameInfo.Instance, MetagameInfo.Instance.PlayerGlubSelected);
        var (now, last) = (metagame.PlayerProgress.GetGlubLevel(race), metagame.GlubsData.GetMaxLevel(race));
        var level = now;
        while (level < last && !metagame.PlayerProgress.GetUnlockedSpellsForGlub(race, level, isNightmare: false).Contains(spell)) level++;
        return level == now ? "" : $"\n<sprite=20> <b>{Localization.GetTranslation(Identifiers.TB_STR_GLUB_LEVEL)} {level + 1}</b>";
    }
}
