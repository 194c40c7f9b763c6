namespace Tumbloo;

/// <summary>The plate that tells how many players are like the player.</summary>
public sealed class SocialValidationPopup : Component
{
    const int Example = 88;

    readonly LocalizationVariable m_socialValidationValue = new(VariableNames.PlayersPercent);

    public SocialValidationController? Controller { get; init; }

    /// <param name="executingAlone">There was no match.</param>
    public void Init(bool executingAlone) =>
        m_socialValidationValue.value = (executingAlone ? Example : Controller?.Evaluate() ?? Example).ToString();
}
