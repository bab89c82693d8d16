using System.Security.Cryptography;
using System.Text;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Terrain;

/// <summary>The player pays for the land that he has painted. If the server refuses, the paint is wiped off.</summary>
/// <param name="terrain">Has the paint on it already.</param>
/// <param name="before">What it would have stored without.</param>
/// <param name="paint">What is paid for.</param>
public class ChangeTerrainRequest(ITerrainManager terrain, Dictionary<string, byte[]> before, WetPaint paint)
    : BasePaymentRequest(new VOPrice(paint.Price, Currency.Fuel))
{
    private readonly Dictionary<string, int> counts = paint.Counts;
    private readonly VOPark park = Instances.Own.ParkManager.ParkData!;
    private Dictionary<string, byte[]> after = [];

    public override string CommandName => "changeTerrain";

    private static IInstanceManager Instances => ServiceLocator.GetService<IInstanceManager>();

    private static IStatistics Statistics => ServiceLocator.GetService<IStatistics>();

    public static string GetMd5Hash(MD5 digest, string text) => Convert.ToHexStringLower(digest.ComputeHash(Encoding.UTF8.GetBytes(text)));

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Statistics.Raise(Tallies.TerrainEdited(counts));
        park.Terrain = after = terrain.GetSerializedTerrainData();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("price", SelectedPrice);
        data.Add("terrain", after.Keys.Union(before.Keys)
            .Where(id => !after.GetValueOrDefault(id).AsSpan().SequenceEqual(before.GetValueOrDefault(id)))
            .ToDictionary(static id => id, id => after.GetValueOrDefault(id) ?? []));
        data.Add("changed_terrain", counts);
    }

    /// <summary>Only while the land on the screen is the one that it has left behind.</summary>
    protected override bool RevertExecution()
    {
        var painting = ServiceLocator.GetService<IInputManager>().GetCurrentInputMode() is EditTerrainInputMode;
        if (painting || Instances.Current.ParkManager.ParkData != park || park.Terrain != after) return false;

        paint.WipeOff();
        park.Terrain = before;
        Statistics.Raise([.. Tallies.TerrainEdited(counts).Select(static tally => tally with { Amount = -tally.Amount })]);
        return true;
    }
}
