/*
 * Counts terrain only while the player's own park of the wanted type is loaded and on the screen,
 * and otherwise answers with the last count. It looks again when a park message comes and when a
 * change of terrain has been paid for.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Terrain;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>Counts the kinds of terrain in one park. While the player is in another, it keeps what it saw last.</summary>
public class TerrainInParkCondition : VOTaskCondition
{
    /// <summary>
    /// Written by CalcProgress as it counts; 0 until the wanted park has been seen.
    /// </summary>
    private int kinds;

    [JsonProperty("parktype")]
    public ParkType ParkType { get; set; }

    protected override string IconName => "icon_terrain_quest";

    /// <summary>
    /// Two park types don't follow the pattern of Key and are named here by hand.
    /// </summary>
    protected override string? Region => ParkType switch
    {
        ParkType.Zaz => "park_zaz_second",
        ParkType.Ice => null,
        _ => Key("park", ParkType),
    };

    public override string GetTaskText() => Say("task_terrain_in_park_text");

    public override void OnClick() => ShowTip("tip_terrain");

    protected override void Init()
    {
        RefreshOn<ParkMessage>();
        // Payments of other sorts are passed over, as they leave the terrain as it was.
        ListenTo<PaymentSuccessMessage>(message =>
        {
            if (message.Request is ChangeTerrainRequest) RefreshProgress();
        });
    }

    /// <summary>What is not painted over is one more.</summary>
    protected override long CalcProgress() =>
        ServiceLocator.GetService<IInstanceManager>() is { IsOwn: true, Own: var own } && own.ParkManager.ParkData?.ParkType == ParkType
            ? kinds = ServiceLocator.GetService<ITerrainManager>().TerrainCount + 1 : kinds;
}
