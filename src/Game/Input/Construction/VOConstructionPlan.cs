/*
 * Holds the stored settings of a plan and works out from them, at each read, whether the thing may
 * stand on water or on ground in the park that is current then.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Input.Construction;

/// <inheritdoc/>
public sealed class VOConstructionPlan : IConstructionPlan
{
    public string ObjectId { get; set; } = "";

    public string? VariantId { get; set; }

    [JsonProperty("construction_type")]
    public ConstructionCategory Category { get; set; }

    public int PlacementXp { get; set; }

    public bool WaterPlaceable { get; set; }

    public List<ParkType>? WaterPlaceableInPark { get; set; }

    public bool GroundPlaceable { get; set; }

    public List<ParkType>? GroundPlaceableInPark { get; set; }

    [JsonIgnore]
    public IProductTemplate ProductTemplate { get; set; } = null!;

    /// <summary>
    /// Depends on the current park and not on stored data alone, so it is kept out of the JSON.
    /// </summary>
    [JsonIgnore]
    public bool WaterPlaceableInCurrentPark => Footing.Holds(WaterPlaceable, WaterPlaceableInPark, CurrentPark);

    [JsonIgnore]
    public bool GroundPlaceableInCurrentPark => Footing.Holds(GroundPlaceable, GroundPlaceableInPark, CurrentPark);

    /// <summary>
    /// Without park data the main park is assumed.
    /// </summary>
    private static ParkType CurrentPark =>
        ServiceLocator.GetService<IInstanceManager>().Current.ParkManager.ParkData?.ParkType ?? ParkType.Main;
}
