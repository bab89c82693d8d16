namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Whose footsteps a piece of path counts, so that they can prefer where they haven't been.</summary>
public enum HeatInfluence : byte
{
    Gardener = 0,
    Garbageman = 1,
    Zookeeper = 2,
}
