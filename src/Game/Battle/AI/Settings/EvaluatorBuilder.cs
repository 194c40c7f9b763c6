/*
 * Merges the settings of up to three behaviours into one DecisionEvaluator and puts it, with its
 * sensors, on a scene object. Build goes through the sensor types; Add gives each its three
 * configs and keeps it if at least one is set. The evaluator exists as soon as the builder does,
 * but its sensor list is filled by Build, which is meant to run once, as it appends to that list.
 */
namespace Tumbloo.AI.Settings;

/// <summary>Makes one evaluator, with its sensors, of what was written for it under each behaviour.</summary>
sealed class EvaluatorBuilder(EvaluatorSettings? aggressive, EvaluatorSettings? passive, EvaluatorSettings? mixed)
{
    public DecisionEvaluator Evaluator { get; } = new()
    {
        m_aggressiveBaseValue = aggressive?.baseValue ?? 0,
        m_passiveBaseValue = passive?.baseValue ?? 0,
        m_mixedBaseValue = mixed?.baseValue ?? 0,
    };

    public SceneObject Build(string name)
    {
        // A sensor type without a line here is never created, even if its settings are written.
        Add<AveragePosEnemyBlobSensor, AveragePosEnemyBlobSensor.Config>(settings => settings.AveragePosEnemyBlobSensor);
        Add<BiggestEnemyDistanceSensor, BiggestEnemyDistanceSensor.Config>(settings => settings.BiggestEnemyDistanceSensor);
        Add<BiggestGlubSensor, BiggestGlubSensor.Config>(settings => settings.BiggestGlubSensor);
        Add<ClosestEnemyDistanceSensor, ClosestEnemyDistanceSensor.Config>(settings => settings.ClosestEnemyDistanceSensor);
        Add<ClosestEnemySizeSensor, ClosestEnemySizeSensor.Config>(settings => settings.ClosestEnemySizeSensor);
        Add<GlubsCountSensor, GlubsCountSensor.Config>(settings => settings.GlubsCountSensor);
        Add<GroundNormalBlobSensor, GroundNormalBlobSensor.Config>(settings => settings.GroundNormalBlobSensor);
        Add<LeafNearbySensor, LeafNearbySensor.Config>(settings => settings.LeafNearbySensor);
        Add<SuddenDeathIsOnSensor, SuddenDeathIsOnSensor.Config>(settings => settings.SuddenDeathIsOnSensor);
        Add<TimeLeftBeforeSuddenDeathSensor, TimeLeftBeforeSuddenDeathSensor.Config>(settings => settings.TimeLeftBeforeSuddenDeathSensor);
        Add<WaterDistanceBlobSensor, WaterDistanceBlobSensor.Config>(settings => settings.WaterDistanceBlobSensor);
        var item = new SceneObject(name) { Components = { Evaluator } };
        // The evaluator's list and the object's components hold the same instances.
        foreach (var sensor in Evaluator.m_valuedSensors) item.Components.Add(sensor);
        return item;
    }

    void Add<TSensor, TConfig>(Func<EvaluatorSettings, TConfig?> part) where TSensor : ValuedSensor<TConfig>, new() where TConfig : BaseSensorConfig
    {
        var sensor = new TSensor { m_aggressiveConfig = Config(aggressive), m_passiveConfig = Config(passive), m_mixedConfig = Config(mixed) };
        // With a config under Passive alone the sensor stays, and gives 0 for the other two
        // behaviours.
        if (sensor is not { m_aggressiveConfig: null, m_passiveConfig: null, m_mixedConfig: null }) Evaluator.m_valuedSensors.Add(sensor);

        TConfig? Config(EvaluatorSettings? settings) => settings == null ? null : part(settings);
    }
}
