/*
 * Puts a guest into storage, strikes him from NPCManager's list and tells the server which stack
 * he went to.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Park.Commands;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest goes into the warehouse, out of the park or the lounge.</summary>
public sealed class RemoveNPCCommand : AbstractCommand
{
    private readonly NPCDataProvider guest;
    /// <summary>
    /// Taken when the command is made, so the transfer names the guest by the id he had before he
    /// was stored.
    /// </summary>
    private readonly string id;
    /// <summary>
    /// Null until ExecuteCommand has run.
    /// </summary>
    private MongoId? stack;

    public RemoveNPCCommand(string name, NPCDataProvider guest) =>
        (CommandName, this.guest, id, BatchCategory) = (name, guest, guest.Id, BatchType.Instant);

    public override string CommandName { get; }

    protected override void ExecuteCommand()
    {
        // Without an entity there is nothing to take out of the park. Storing comes before
        // RemoveNPC, so listeners to its message find him stored already.
        stack = guest.Owner is null ? RemoveEntityCommand.PutAway(guest).Id : RemoveEntityCommand.Store(this, guest, recalcPopularity: true);
        ServiceLocator.GetService<INPCManager>().RemoveNPC(guest);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("id", id);
        data.Add("user_product_id", stack);
    }
}
