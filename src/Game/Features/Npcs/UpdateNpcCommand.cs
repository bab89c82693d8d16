/*
 * Announces a change already made to a guest and sends his present name and place to the server.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Park.Commands;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest of the player's has another name or another place.</summary>
public sealed class UpdateNpcCommand : UpdateEntityCommand
{
    private readonly NPCDataProvider guest;

    public UpdateNpcCommand(string name, NPCDataProvider guest) : base(name, guest) =>
        (this.guest, BatchCategory) = (guest, BatchType.Instant);

    /// <summary>
    /// Nothing is altered here: the caller has to change the guest's data before it executes the
    /// command, or listeners will show the old state.
    /// </summary>
    protected override void ExecuteCommand() => Bus.Publish(new NPCChangedMessage(this, guest));

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        // These values are read when the transfer data is gathered, not when the command is made.
        data.Add("name", guest.Data.Name);
        data.Add("park_template_id", guest.Data.ParkTemplateId);
        data.Add("in_lounge", guest.Data.InLounge);
    }
}
