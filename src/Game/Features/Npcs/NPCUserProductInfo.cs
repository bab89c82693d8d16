using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest who has been in a park before.</summary>
public sealed class NPCUserProductInfo : IUserProductInfo
{
    public string? Name { get; set; }
    public int Level { get; set; }

    /// <summary>How many gifts he has brought.</summary>
    public int RewardAmount { get; set; }

    public bool Matches(IUserProductInfo other) =>
        other is NPCUserProductInfo info && Name == info.Name && Level == info.Level && RewardAmount == info.RewardAmount;
}
