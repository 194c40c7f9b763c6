namespace Tumbloo.Tests.Play;

/// <summary>Who meets whom.</summary>
public sealed class RivalTests
{
    /// <summary>Also when the player is far weaker or stronger than every race can be.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1050)]
    [InlineData(9000)]
    public void Somebody_comes_for_every_player(float skill)
    {
        using var game = new TestGame();
        var metagame = MetagameInfo.Instance;
        foreach (var world in metagame.WorldsData.GetWorldsIds())
        {
            var rivals = MMRManager.CreateEnemies(new() { eloInfo = new() { skill = skill } }, 3, world, 0, null);
            Assert.Equal(3, rivals.Count);
            Assert.All(rivals, rival =>
            {
                Assert.InRange(rival.glubLevel, 0, metagame.GlubsData.GetMaxLevel(rival.glubRaceId));
                // At -1 its creatures would never multiply.
                Assert.InRange(rival.reproductionRateMultiplier, -0.8f, 2);
            });
        }
    }
}
