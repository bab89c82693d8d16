using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>The player takes a guest's gift. What it is, the server says.</summary>
public sealed class GrantNPCRewardCommand : AbstractCommand
{
    private readonly NPCDataProvider guest;
    private readonly bool collectedInGame;

    /// <param name="guest">He has a gift.</param>
    /// <param name="collectedInGame">It flies from where he stands, and not from the middle of the screen.</param>
    public GrantNPCRewardCommand(NPCDataProvider guest, bool collectedInGame) =>
        (this.guest, this.collectedInGame, BatchCategory) = (guest, collectedInGame, BatchType.Instant);

    public override string CommandName => "grantNpcReward";

    public override void ActionDone(ExecutionBatchResult result)
    {
        if (result.Data?.SelectToken("action")?.Read<IAction>() is not { } gift) return;
        Vector2 from = collectedInGame && guest.Owner is not null ? WorldGUIUtils.World2UIPosition(guest.Position, "UI_Ingame") : default;
        new[] { gift }.ExecuteReply(from);
    }

    protected override void ExecuteCommand()
    {
        guest.CountGift(this);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.CharactersCollected(1));
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("id", guest.Id);
}
