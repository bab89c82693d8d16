namespace Halvorn.Fennic.Park.Simulation;

/// <summary>What the last time has brought for each visitor.</summary>
/// <param name="TicketOfficeIncreasePerVisitor">Coins.</param>
/// <param name="BasePurchaseIncreasePerVisitor">The time itself, in seconds: visitors want more to buy the longer they stay.</param>
/// <param name="WasteIncreasePerVisitor">Litter in one minute, in hundredths of a piece; only while the player was there.</param>
/// <param name="WasteToSpawn">Litter of an absence that is still to be dropped, in hundredths of a piece.</param>
public sealed record ParkStateData(
    float TicketOfficeIncreasePerVisitor, float BasePurchaseIncreasePerVisitor, float WasteIncreasePerVisitor, float WasteToSpawn);
