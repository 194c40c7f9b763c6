namespace Tumbloo;

/// <summary>The worlds; their names are written in the data, their numbers are stored.</summary>
public enum WorldID
{
    Undefined = 0,
    TutorialWorld = 1,
    LevelOne = 2,
    LevelTwo = 3,
    LevelThree = 4,
    LevelFour = 5,
    LevelFive = 6,
    LevelSix = 7,
    LevelSeven = 8,
    LevelEight = 9,
    LevelNine = 10,
    LevelTen = 11,
    LevelEleven = 12,
    LevelTwelve = 13,
    LevelThirteen = 14,
}
