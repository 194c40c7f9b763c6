/*
 * Runs a small playground in which a single human player owns the creatures. Created sets up the
 * player before Started begins the drop, which spawns creatures through that player. Each frame
 * then follows the pointer: a press shows the circle, holding moves it, and release casts the
 * jump. The player manager is driven from here, by Frame and PhysicsStep.
 */
using Engine;

namespace Tumbloo;

/// <summary>Drops creatures into the arena and lets the pointer aim a jump at them.</summary>
public sealed class FirstArena : Component
{
    const int GlubsToDrop = 14;
    const float CastRadius = 2;

    FingerCircle? m_circle;

    public required PlayerManager Player { get; init; }

    protected override void Created()
    {
        Player.Init(new()
        {
            human = true,
            nickname = "Player",
            // At its highest level the first race can jump.
            mmrInfo = new() { glubRaceId = GlubRaceID.Origin, glubLevel = MetagameInfo.Instance.GlubsData.GetMaxLevel(GlubRaceID.Origin) },
            glubColorPreset = GlubLoadingInfo.GetHumanColorPreset(GlubRaceID.Origin),
        });
    }

    protected override void Started()
    {
        BackButtonListener.Init();
        Run(DropGlubs());
    }

    protected override void Frame(float seconds)
    {
        Player.PlayerUpdate();
        if (Camera.Main is not { } camera) return;
        SoundManager.Instance.SetListenerPosition(camera.Object.Position);
        var place = camera.ToWorld(Game.Input.Pointer);
        // A press on the interface begins no aim, so pushing a button does not make creatures
        // jump.
        if (Game.Input.WentDown() && !Game.Interface.HasPointer)
        {
            Player.beingCastedSpell = SpellID.Jump;
            m_circle = Player.GetPlayerSpellCircle(SpellID.Jump, place);
            m_circle.Object.LocalScale = new(CastRadius);
            // Refilled at each press, so earlier jumps leave no shortage of mana.
            Player.manaPoints = Player.maxManaPoints;
        }

        if (m_circle is not { IsVisible: true }) return;
        m_circle.Object.Position = place;
        if (!Game.Input.WentUp()) return;
        if (Player.CastSpell(SpellID.Jump, place, CastRadius)) SoundManager.Instance.PlaySfx(new(GlubSounds.Clip("Jump"), 1, place, 1));
        // The circle goes away even when the cast was refused; only the sound depends on success.
        m_circle.Hide();
    }

    protected override void PhysicsStep(float seconds) => Player.PlayerFixedUpdate();

    IEnumerator<Wait> DropGlubs()
    {
        // Read once, before the first wait, so the drop stays around this place if the camera
        // moves. A main camera has to exist by now.
        var middle = Camera.Main!.Object.Position.X;
        for (var i = 0; i < GlubsToDrop; i++)
        {
            yield return Wait.Seconds(Game.Random.Range(0.12f, 0.4f));
            Player.SpawnNewGlub(new(middle + Game.Random.Range(-7f, 7f), 9));
        }
    }
}
