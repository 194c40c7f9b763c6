/*
 * Shows the players of the running match with their stats and artefacts, and offers ways to end
 * the match or change its speed. Update refills the list of players each frame, and the page's
 * list element rebuilds its blocks when the contents differ. For each player a section is built,
 * which in turn lists that player's artefacts. Without a match only a note is seen.
 */
using KModules.Logger;
using UDM;
using UDM.UI;

namespace Tumbloo.DebugPages;

/// <summary>Shows everybody in the running match, and ends it as one likes.</summary>
public sealed class GameplayDebugMenu : ADebugMenu
{
    /// <summary>
    /// One list object for the whole life of the page: the elements hold on to it, so it is emptied
    /// and refilled, never replaced.
    /// </summary>
    readonly List<PlayerManager> m_playerManagers = [];

    static GameManager? Match => GameManager.Instance;

    public override string Name() => "Gameplay";

    public override void Construct(IContainer container)
    {
        container.ShowIf(() => Match != null, ShowGameplayOptions);
        container.ShowIf(() => Match == null, note => note.Label("Not in a gameplay."));
    }

    public override void Update()
    {
        m_playerManagers.Clear();
        // With no match the list stays empty, so no ended match's players are held here. The same
        // players in the same order count as no change and keep their blocks.
        if (Match is { } match) m_playerManagers.AddRange(match.GetPlayerManagerList);
    }

    void ShowGameplayOptions(IContainer container)
    {
        // Each player gets a section of its own. As everything is shown at once, the selector is
        // out of sight.
        container
            .ShowForEach(m_playerManagers, (item, player) => item.Section(NameOf(player), section => ShowPlayerManagerOptions(section, player)), false)
            .CustomNaming(NameOf)
            .ShowEverything(true);
        container.Separator();
        // The match is looked up again at the click, since the one seen when the page was built
        // may be over; without a match nothing happens.
        container.Button("Win by KILL").OnClick(() => Match?.KillEnemies()).HideMenuOnClick();
        container.Button("Lose by DEATH").OnClick(() => Match?.KillHumanPlayer()).HideMenuOnClick();
        container.Button("Win by AMOUNT").OnClick(() => Match?.ForceWinByAmount()).HideMenuOnClick();
        container.Button("Lose by AMOUNT").OnClick(() => Match?.ForceLoseByAmount()).HideMenuOnClick();
        container.Separator();
        container.Button("Force Sudden Death").OnClick(ForceSuddenDeath).HideMenuOnClick();
        container.Button("Switch Debug View").OnClick(() => CamController.instance?.ToggleDebugView());
        container.Separator();
        container.Label("Game speed:");
        // The slider follows the clock and writes back what lies outside its ends. A clock at 0 is
        // therefore reported as 0.01 every frame, and without the check in the handler that would
        // set a paused match moving.
        container.FloatSlider(() => (float)Runtime.Current.Clock.Scale).MinMax(0.01f, 5).OnValueChanged(speed =>
        {
            // A paused match rests, though the slider can't show it.
            if (Match is { IsPaused: false }) Runtime.Current.Clock.Scale = speed;
        });
    }

    /// <summary>
    /// The index counts from 0, so the player with index 0 is shown as #1.
    /// </summary>
    static string NameOf(PlayerManager player) => $"#{player.index + 1} - {player.playerInfo.nickname}";

    static void ForceSuddenDeath()
    {
        // The timer is searched for in the scenes at each click, and a missing one is only logged.
        if (Runtime.Current.Scenes.FindFirst<SuddenDeathTimer>() is { } timer) timer.ForceSuddenDeath();
        else KDebug.LogError("No SuddenDeathTimer on scene, is this still valid??");
    }

    static void ShowPlayerManagerOptions(IContainer container, PlayerManager player)
    {
        // Given as a plain value, so it is read once; the rows below have getters and follow the
        // match.
        container.LabelValue("Name", player.playerInfo.nickname);
        container.LabelValue("Glub Race", () => player.GlubRaceID);
        // Cut to a whole number, so 7.9 reads as 7 and the text changes only when a whole point is
        // gained or lost.
        container.LabelValue("Mana points", () => (int)player.manaPoints);
        container.LabelValue("Casting enabled", () => player.spellsCastingEnabled);
        container.Separator();
        container.Label("Battle stats:");
        container.LabelValue("Attack", () => player.GetBattleSettings.attack);
        container.LabelValue("Defence", () => player.GetBattleSettings.defence);
        container.LabelValue("Power", () => player.GetBattleSettings.power);
        container.Separator();
        // In the sandbox the list still tells of the last match.
        if (MatchInfo.instance.playersInfos?.Contains(player.playerInfo) == true) ShowRating(container, player);
        container.Separator();
        container.Label("Artefacts:");
        container
            .ShowForEach(player.playerInfo.installedArtefacts, (item, artefact) => ShowPlayerArtefactOptions(item, player, artefact), true)
            .CustomNaming(artefact => artefact.artefactId)
            .ShowEverything(true);
    }

    static void ShowRating(IContainer container, PlayerManager player)
    {
        // Taken once, when the block is built; the rows below read from what was taken here.
        var rating = player.playerInfo.mmrInfo;
        container.Label("Matchmaking stats:");
        container.LabelValue("Glub level", () => rating.glubLevel);
        container.LabelValue("Elo", () => rating.eloInfo.elo);
        container.LabelValue("Skill", () => rating.eloInfo.skill);
        container.LabelValue("Upgrades", () => rating.eloInfo.upgrades);
        container.LabelValue("Glub reproduce rate", () => player.glubReproduceRate);
        // Players that aren't human end here, so victories and the range of opponents are listed
        // for humans only.
        if (!player.playerInfo.human) return;
        container.LabelValue("Victories", () => rating.eloInfo.victories);
        container.LabelValue("Enemy range low", () => rating.eloInfo.opponentLowRange);
        container.LabelValue("Enemy range high", () => rating.eloInfo.opponentHighRange);
    }

    static void ShowPlayerArtefactOptions(IContainer container, PlayerManager player, MatchInfo.GameplayArtefactData artefact)
    {
        // Active and passive artefacts have separate blocks with opposite conditions, so one of
        // them is seen at a time.
        container.ShowIf(() => artefact.isActive, active => ShowPlayerActiveArtefactOptions(active, player, artefact));
        container.ShowIf(() => !artefact.isActive, passive =>
        {
            passive.LabelValue("Passive effect", artefact.artefactId);
            passive.LabelValue("Level", artefact.level);
        });
    }

    static void ShowPlayerActiveArtefactOptions(IContainer container, PlayerManager player, MatchInfo.GameplayArtefactData artefact)
    {
        // The effect is looked up once, and the rows and buttons below all work on that same
        // object. If there is none, an error label takes their place.
        if (player.GetActiveArtefact(artefact.artefactId) is not { } effect)
        {
            container.Label("ERROR!");
            return;
        }

        container.LabelValue("Active effect", artefact.artefactId);
        container.LabelValue("Level", artefact.level);
        container.LabelValue("Uses left", () => effect.usesLeft);
        // Rounding to one decimal also saves work: 3.14 and 3.12 both give 3.1, and the label
        // isn't written again.
        container.LabelValue("Cooldown", () => Math.Round((double)effect.cooldownLeft, 1));
        container.LabelValue("Can be cast", () => effect.canBeCast);
        // Offered only in the tap mode, as the cast is made with a default value where a target
        // would go.
        container.ShowIf(() => effect.controlMode == ActiveArtefactEffect.ControlMode.TapToActivate, tapped => tapped.Button("Activate").OnClick(() =>
        {
            // A use is added and the cooldown cleared before the cast, so the button also works
            // when the effect is used up or still cooling down.
            effect.AddUses(1);
            effect.SetCooldown(0);
            player.CastArtefactSpell(artefact.artefactId, default);
        }));
        container.Button("Reset cooldown").OnClick(() => effect.SetCooldown(0));
        // Disappears once the effect is infinite, because the condition is asked again while the
        // page is seen.
        container.ShowIf(() => !effect.isInfinite, limited => limited.Button("Infinite").OnClick(effect.MakeInfinite));
    }
}
