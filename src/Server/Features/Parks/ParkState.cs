using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Server.Features.Employees;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>What is stored of a park besides the things that stand in it.</summary>
[Document("ParkState")]
internal sealed class ParkState
{
    public string Id { get; set; } = "";
    public ParkType Type { get; set; }
    public string TemplateId { get; set; } = "";

    /// <summary>Up to when the life of the park has been reckoned.</summary>
    public DateTimeOffset LastSimUpdate { get; set; }

    public int LastSimTick { get; set; }

    /// <summary>Litter that lies about or is still to be dropped, in hundredths of a piece.</summary>
    public double PendingWaste { get; set; }

    /// <summary>What visitors want to buy, a hundred for one purchase.</summary>
    public Dictionary<StoreType, double> Wishes { get; set; } = Enum.GetValues<StoreType>().ToDictionary(type => type, _ => 0.0);

    public List<EmployeeTeam> EmployeeTeams { get; set; } = [];

    public List<string> UnlockedExtensions { get; set; } = [];
    public List<string> AvailableExtensions { get; set; } = [];

    /// <summary>The cells of each painted terrain as the client packs them.</summary>
    public Dictionary<string, string>? Terrain { get; set; }
}
