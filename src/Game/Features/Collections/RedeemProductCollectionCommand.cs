using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>The player takes the reward of a full collection.</summary>
/// <param name="collection">Nothing happens unless it is open, full and not yet redeemed.</param>
/// <param name="from">Where the reward flies from, counted from the middle of the canvas.</param>
public class RedeemProductCollectionCommand(IProductCollection collection, Vector2 from = default) : AbstractCommand
{
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "redeemProductCollection";

    private static IProductCollectionManager Collections => ServiceLocator.GetService<IProductCollectionManager>();

    protected override void ValidateExecution()
    {
        if (Collections.MayRedeem(collection)) ExecutionValidated();
    }

    protected override void ExecuteCommand()
    {
        actionParams = new[] { collection.Reward }.ExecuteAll();
        Collections.MarkRedeemed(collection.Id);
        (collection.Reward as IVisualizableAction)?.PlayExecuteEffect(from);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("collection_id", collection.Id);
        data.Add("action_params", actionParams);
    }
}
