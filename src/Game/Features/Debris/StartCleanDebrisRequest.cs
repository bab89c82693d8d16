using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The player has the work on a layer of debris begun.</summary>
public class StartCleanDebrisRequest(DebrisDataProvider debris) : DebrisTimeRequest(debris, () => debris.Template.Price ?? new VOPrice())
{
    public override string CommandName => "startCleanDebris";

    protected override bool IsStillPossible => Debris.IsWaiting;

    protected override long SecondsLeft => Debris.Template.Time * TimeSpan.SecondsPerMinute;
}
