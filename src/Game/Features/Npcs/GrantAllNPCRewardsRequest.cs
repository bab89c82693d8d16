/*
 * Takes the gifts of a fixed list of guests for one payment. ExecuteCommand counts them and starts
 * each guest's next wait, AddTransferData sends the ids of the same guests, and
 * OnPurchasePerformed shows the gifts that the reply names.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Npcs.Lounge;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>The player pays to have all gifts that are ready brought to the lounge, wherever the guests are.</summary>
public sealed class GrantAllNPCRewardsRequest : BasePaymentRequest
{
    /// <summary>
    /// Chosen by the caller when the request is made; gifts that get ready later need a new
    /// request.
    /// </summary>
    private readonly IReadOnlyList<NPCDataProvider> npcsToCollect;

    /// <param name="price">Of all together.</param>
    /// <param name="npcsToCollect">Each has a gift.</param>
    public GrantAllNPCRewardsRequest(IBasePrice price, IReadOnlyList<NPCDataProvider> npcsToCollect) : base(price) =>
        (this.npcsToCollect, BatchCategory) = (npcsToCollect, BatchType.Instant);

    public override string CommandName => "grantAllNpcRewards";

    /// <summary>
    /// Nobody should pay for an empty list.
    /// </summary>
    protected override bool IsStillPossible => npcsToCollect is not [];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Raises the guest's gift count, sets the next wait by the new count, refreshes his pin
        // and publishes an NPCChangedMessage.
        foreach (var guest in npcsToCollect) guest.CountGift(this);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.CharactersCollected(npcsToCollect.Count));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("npc_list", npcsToCollect.Select(static guest => guest.Id).ToList());
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        // Searched in the park on the screen, which may have no lounge; the gifts then get no
        // starting point.
        var lounge = ServiceLocator.GetService<IInstanceManager>().Current.EntityManager.GetEntities()
            .FirstOrDefault(static building => building.HasModule<NPCBuildingModule>());
        // A reply without actions shows nothing. Each gift is run on its own, so that each gets
        // its own scattered place.
        foreach (var gift in response.Data?.SelectToken("actions")?.Read<List<IAction>>() ?? [])
            new[] { gift }.ExecuteReply(lounge is null ? null : WorldGUIUtils.World2UIPosition(
                lounge.Spatial.CenterCell.CenterWorldPos() + new Vector3(Scatter(), 0, Scatter()), "UI_Ingame"));

        // So that they don't lie on one another.
        static int Scatter() => Dice.Shared.Next(-2, 2);
    }
}
