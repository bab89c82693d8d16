/*
 * Completes the data of a newly placed guest, lets the base command run and then hands him to the
 * guest manager. The callback calls ToggleInPark, which takes his entity out of the park if he was
 * sent to the lounge.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>The player has placed a guest. He goes to the lounge if the park has enough of them.</summary>
public sealed class CreateNPCCommand : CreateEntityFromInventoryCommand
{
    private readonly INPCManager guests = ServiceLocator.GetService<INPCManager>();
    private readonly NPCDataProvider guest;

    public CreateNPCCommand(IProductTemplate product, NPCDataProvider guest, IUserProduct? userProduct = null)
        : base(product, guest, userProduct)
    {
        (this.guest, BatchCategory) = (guest, BatchType.Instant);
        // Until then, the command has to know where he was put.
        CommandCallback = _ => guest.ToggleInPark();
    }

    protected override void ExecuteCommand()
    {
        var data = guest.Data;
        // A guest without a name, gifts or a higher level has no such info and keeps the data he
        // came with.
        if (UserProduct.Info is NPCUserProductInfo before)
            (data.Name, data.Level, data.RewardAmount) = (before.Name, before.Level, before.RewardAmount);
        // Has to follow the restoring above, because the first wait depends on how many gifts he
        // has already brought.
        data.RewardCooldown = new(EpochTime.NOW().ToLong() + guest.Template.Times.FirstWait(IsNew, data.RewardAmount));

        var park = ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkData!;
        (data.ParkId, data.ParkTemplateId) = (park.Id, $"{park.TemplateId}");
        // Decided before AddNPC takes him in, and sent along as in_lounge.
        data.InLounge = guests.CapReached;
        base.ExecuteCommand();
        guests.AddNPC(guest.Owner);
    }

    protected override Tally[] TalliesOfKind(string park) => Tallies.CharacterPlaced();

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("npc_id", guest.Template.Id);
        data.Add("in_lounge", guest.Data.InLounge);
    }
}
