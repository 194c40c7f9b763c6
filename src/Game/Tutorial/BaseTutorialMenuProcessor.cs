namespace Tumbloo.Tutorial;

/// <summary>The script of a stage that is neither a match nor plays on the season pass.</summary>
public class BaseTutorialMenuProcessor : BaseTutorialProcessor;
