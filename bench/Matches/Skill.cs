using Tumbloo.AI;

namespace Tumbloo.Bench;

/// <summary>How well somebody plays.</summary>
public enum Skill
{
    /// <summary>Only looks on.</summary>
    None,

    /// <summary>Casts two spells in turn, wherever its own crowd is.</summary>
    Masher,

    Beginner,

    /// <summary>Casts the same two spells as a beginner, but fast and exactly.</summary>
    Quick,

    /// <summary>Like the opponents.</summary>
    Average,

    /// <summary>Sees what is best, but needs some time for it.</summary>
    Good,

    Expert,
}

static class Skills
{
    const float TimeToThink = 2.5f;

    public static void Play(this Skill skill, PlayerManager player, Habit? habit = null, Experience? experience = null)
    {
        player.RemoveAI();
        switch (skill)
        {
            case Skill.Masher: player.Object.Components.Add(new Masher { Player = player }); break;
            case Skill.Beginner: player.Object.Components.Add(new Beginner { Player = player }); break;
            case Skill.Quick: player.Object.Components.Add(new Beginner { Player = player, IsQuick = true }); break;
            case Skill.Average: player.CreateAI(AIBehaviour.Mixed); break;
            case Skill.Good: player.Object.Components.Add(new Expert { Player = player, Habit = habit, TimeToThink = TimeToThink }); break;
            case Skill.Expert: player.Object.Components.Add(new Expert { Player = player, Habit = habit, Experience = experience ?? Experience.Best }); break;
        }
    }
}
