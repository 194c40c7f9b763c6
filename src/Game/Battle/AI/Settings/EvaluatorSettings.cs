namespace Tumbloo.AI.Settings;

/// <summary>The points that casting one thing has in any case, and the sensors that give or take more.</summary>
public sealed class EvaluatorSettings
{
    public float baseValue;
    public AveragePosEnemyBlobSensor.Config? AveragePosEnemyBlobSensor;
    public BiggestEnemyDistanceSensor.Config? BiggestEnemyDistanceSensor;
    public BiggestGlubSensor.Config? BiggestGlubSensor;
    public ClosestEnemyDistanceSensor.Config? ClosestEnemyDistanceSensor;
    public ClosestEnemySizeSensor.Config? ClosestEnemySizeSensor;
    public GlubsCountSensor.Config? GlubsCountSensor;
    public GroundNormalBlobSensor.Config? GroundNormalBlobSensor;
    public LeafNearbySensor.Config? LeafNearbySensor;
    public SuddenDeathIsOnSensor.Config? SuddenDeathIsOnSensor;
    public TimeLeftBeforeSuddenDeathSensor.Config? TimeLeftBeforeSuddenDeathSensor;
    public WaterDistanceBlobSensor.Config? WaterDistanceBlobSensor;
}
