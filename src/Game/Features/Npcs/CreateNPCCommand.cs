using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Npcs;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>The player has placed a guest. He goes to the lounge if the park has enough of them.</summary>
public sealed class CreateNPCCommand : CreateEntityFromInventoryCommand
{
    private readonly INPCManager guests = ServiceLocator.GetService<INPCManager>();
    private readonly NPCDataProvider guest;

    public CreateNPCCommand(IProductTemplate product, NPCDataProvider guest, IUserProduct? userProduct = null)
        : base(product, guest, userProduct) => (this.guest, BatchCategory) = (guest, BatchType.Instant);

    protected override void ExecuteCommand()
    {
        var (data, template, before) = (guest.Data, guest.Template, UserProduct.Info as NPCUserProductInfo);
        if (before is not null) (data.Name, data.Level, data.RewardAmount) = (before.Name, before.Level, before.RewardAmount);
        var times = new GiftTimes(template.Cooldown, template.CooldownStep, template.CooldownCap);
        if (times.FirstWait(UserProduct.XpCount > 0, before?.RewardAmount) is { } wait)
            data.RewardCooldown = new(EpochTime.NOW().ToLong() + wait);

        var park = ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkData!;
        (data.ParkId, data.ParkTemplateId, data.npc_id) = (park.Id, $"{park.TemplateId}", guest.TemplateName);
        data.InLounge = guests.CapReached;
        guests.AddNPC(guest.Owner, addToOwn: true);
        base.ExecuteCommand();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("npc_id", guest.Template.Id);
        data.Add("in_lounge", guest.Data.InLounge);
    }
}
