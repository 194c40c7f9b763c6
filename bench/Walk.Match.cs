/*
 * Lets a walk arrange a match or step into a running one. Carry and StartAt create the arena
 * beforehand; the rest works on the human player of the current GameManager, who needs a living
 * creature. Most of it changes the game directly, while Aim goes through the pointer as a player
 * would.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Tumbloo.Bench;

// What can be done in a match.
sealed partial class Walk
{
    static PlayerManager Player => GameManager.Instance!.HumanPlayer!;

    static void Carry(string artefact)
    {
        var match = Trials.CustomMatch();
        Trials.Equip(match, 0, [(artefact, 3)]);
        MetagameInfo.Instance.CreateArena(match);
        MatchPreparer.Prepare();
    }

    static void UseArtefact(float[] offset)
    {
        var (artefact, place) = (Player.GetActiveArtefacts.First(), Player.FirstGlub!.Object.Position + new Vector2(offset[0], offset[1]));
        artefact.SetCooldown(0);
        // Chosen by hand before the cast: whoever has its middle within 4 of the place.
        Player.ActiveSpellGlubs.AddRange(Player.GetAliveGlubs.Where(glub => Vector2.Distance(glub.Object.Position, place) < 4));
        Player.CastArtefactSpell(artefact.artefactData.artefactId, place);
    }

    static void StartAt(int spot)
    {
        var match = Trials.CustomMatch();
        match.forcedPlayerStartingSpotIndex = spot;
        MetagameInfo.Instance.CreateArena(match);
    }

    static void Eat(PlayerManager prey)
    {
        var eater = Player.FirstGlub!;
        // Walks through a copy, since eating can change the list of the living.
        foreach (var glub in prey.GetAliveGlubs.ToArray())
        {
            glub.Object.Position = eater.Object.Position + new Vector2(1, 0);
            eater.ConsumeOtherGlub(glub);
        }
    }

    static void AddGlubs(int count)
    {
        var place = Player.FirstGlub!.Object.Position;
        // Rows of four, upwards from 1 above the first creature: number 5 stands at (-0.5, 2) from
        // it.
        for (var i = 0; i < count; i++) Player.SpawnNewGlub(place + new Vector2(i % 4 - 1.5f, 1 + i / 4));
    }

    static void AddRivals(int count)
    {
        foreach (var rival in GameManager.Instance!.GetEnemyList())
        {
            // Three columns for each rival, side by side by index: for index 2, number 4 stands at
            // (2.5, 4).
            for (var i = 0; i < count; i++) rival.SpawnNewGlub(Player.FirstGlub!.Object.Position + new Vector2(3 * rival.index - 4.5f + i % 3, 3 + i / 3));
        }
    }

    /// <summary>
    /// Needs exactly one button of that name among spells and artefacts, and leaves the pointer
    /// pressed over the crowd.
    /// </summary>
    void Aim(string spell)
    {
        Player.manaPoints = Math.Max(Player.manaPoints, Player.maxManaPoints);
        foreach (var artefact in Player.GetActiveArtefacts) artefact.SetCooldown(0);
        Play(0.1);
        IEnumerable<Component> buttons = [.. m_game.Scenes.All<SpellButton>(), .. m_game.Scenes.All<ArtefactButton>()];
        var from = ((Control)buttons.Single(button => button.Object.Name == spell).Object).WorldArea.Center;
        m_game.Input.MovePointer(from);
        m_game.Input.PressPointer(from);
        const int moves = 8;
        for (var i = 1; i <= moves; i++)
        {
            Play(0.02);
            // The goal is worked out anew at each step, so the pointer follows a moving crowd and
            // is on it at the eighth.
            m_game.Input.MovePointer(Vector2.Lerp(from, Camera.Main!.ToWindow(Player.MedianGlubsPosition), i / (float)moves));
        }

        Play(0.02);
    }
}
