namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>Lets the player open his treasure chests, and pay for not having to wait.</summary>
public interface ITreasureChestManager
{
    /// <summary>Shows the wheel, which opens the chest. Nothing happens unless it is full.</summary>
    void ClaimTreasure(TreasureChestModule chest);

    /// <summary>Offers to fill the chest at once, unless it is full.</summary>
    void ResetChestTimer(TreasureChestModule chest);

    IReadOnlyList<VOTreasureChestTemplate> Templates { get; }

    VOTreasureChestTemplate? GetTemplatebyId(string? id);
}
