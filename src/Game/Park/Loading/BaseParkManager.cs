using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Fetches a park from the server and keeps what the player's parks look like.</summary>
public abstract class BaseParkManager
{
    /// <summary>The kind of the player's own park that he is in, or was in before he went to visit somebody.</summary>
    public static ParkType CurrentParkType { get; protected set; }
}
