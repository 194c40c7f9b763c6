namespace Tumbloo.AI;

/// <summary>To cast a spell.</summary>
public sealed class SpellCastDecision(PlayerManager playerManager, Blob blob, SpellID spellId,
    CastingSide castingSide) : Decision(playerManager, blob, castingSide)
{
    public SpellID spellId { get; } = spellId;

    public override IEnumerator<Wait> Apply()
    {
        playerManager.beingCastedSpell = spellId;
        var circle = playerManager.GetPlayerSpellCircle(spellId, GetCastingPoint());
        LogAiMessage($"Starting to cast spell '{spellId}'...");
        yield return Aim();
        LogAiMessage($"Casting spell '{spellId}' on {playerManager.ActiveSpellGlubs.Count} glubs...");
        var succeeded = playerManager.CastSpell(spellId, circle.Object.Position, circle.Object.LocalScale.X);
        LogAiMessage(succeeded ? $"Successfully casted spell '{spellId}'." : $"Failed to cast spell '{spellId}'.");
        // Hidden after a failure too: creatures that stay in the circle aren't asked whether the next spell suits them.
        circle.Hide();
    }

    public override string ToString() => $"Casting spell '{spellId}' in {castingSide} with score {score}";
}
