namespace Tumbloo;

/// <summary>What a chest can hold; the names are written in the data.</summary>
public enum PoolItemType
{
    Currency = 0,
    Energy = 1,
    Shard = 2,
    Glub = 3,
    SpecificShard = 4,
    SpecificGlub = 5,
    AnyGlub = 6,
    Artefact = 7,
    AnyArtefact = 8,
    ArtefactShard = 9,
}
