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
    [JsonProperty("object_id")]
    public string ObjectId { get; set; } = "";

    [JsonProperty("variant_id")]
    public string? VariantId { get; set; }

    [JsonProperty("construction_type")]
    public ConstructionCategory Category { get; set; }

    [JsonProperty("placement_xp")]
    public int PlacementXp { get; set; }

    [JsonProperty("water_placeable")]
    public bool WaterPlaceable { get; set; }

    [JsonProperty("water_placeable_in_park")]
    public List<ParkType>? WaterPlaceableInPark { get; set; }

    [JsonProperty("ground_placeable")]
    public bool GroundPlaceable { get; set; }

    [JsonProperty("ground_placeable_in_park")]
    public List<ParkType>? GroundPlaceableInPark { get; set; }

    [JsonIgnore]
    public IProductTemplate ProductTemplate { get; set; } = null!;

    [JsonIgnore]
    public bool WaterPlaceableInCurrentPark => Footing.Holds(WaterPlaceable, WaterPlaceableInPark, CurrentPark);

    [JsonIgnore]
    public bool GroundPlaceableInCurrentPark => Footing.Holds(GroundPlaceable, GroundPlaceableInPark, CurrentPark);

    private static ParkType CurrentPark =>
        ServiceLocator.GetService<IInstanceManager>().Current.ParkManager.ParkData?.ParkType ?? ParkType.Main;
}
