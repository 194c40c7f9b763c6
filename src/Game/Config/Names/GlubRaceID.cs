namespace Tumbloo;

/// <summary>The creature races; their names are written in the data, their numbers are stored.</summary>
public enum GlubRaceID
{
    Origin = 0,
    Virus = 1,
    Blob = 2,
    Carnivorous = 3,
    Turtle = 4,
    Splitter = 5,
    Balloon = 6,
    Hover = 7,
    Frozen = 8,
    Poisonous = 9,
    Smog = 10,
    Glutton = 11,
    Spike = 12,
    Ghost = 13,
    Undefined = 14,
}
