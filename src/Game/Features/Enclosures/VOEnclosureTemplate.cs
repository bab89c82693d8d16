using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>A sort of enclosure.</summary>
public sealed class VOEnclosureTemplate : VOParkObjectTemplate, IConstructionTemplate
{
    public EnclosureType Type { get; set; }

    /// <summary>For animals, before it is extended.</summary>
    public int Space { get; set; }

    public int ConstructionTime { get; set; }

    /// <summary>For decorations, before it is extended.</summary>
    public int DecoSpace { get; set; }

    /// <summary>What each extension adds to that.</summary>
    public int DecoSpaceIncrease { get; set; }

    /// <summary>For troughs, toys, baths and shelters.</summary>
    public int ObjectSpace { get; set; }

    /// <summary>Of one block.</summary>
    public IBasePrice ExtensionPrice { get; set; } = null!;

    /// <summary>The coins that a block brings back.</summary>
    public int ExtensionSellPrice { get; set; }

    /// <summary>The park in which its animals bring more; empty for none.</summary>
    public string? BuffedPark { get; set; }

    /// <summary>The parks in which several species live in it together.</summary>
    public List<ParkType>? SharedInPark { get; set; }

    [JsonIgnore]
    public bool SharedInCurrentPark => SharedInPark?.Contains(BaseParkManager.CurrentParkType) == true;

    public bool IsBuffedIn(ParkType park) => BuffedPark is { Length: > 0 } home && ParkTypeUtils.GetParkTypeFromString(home) == park;
}
