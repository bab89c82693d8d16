using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Tests.Play.Harness;

/// <summary>A cheat that leaves a trace which is easy to count.</summary>
public sealed class GrantXp : AbstractCommand
{
    private readonly int amount;

    public GrantXp(int amount, BatchType type = BatchType.Lazy) => (this.amount, BatchCategory) = (amount, type);

    public override string CommandName => "grantXp";

    /// <summary>The server's answer, once it has come.</summary>
    public bool? Done { get; private set; }

    public override void ActionDone(ExecutionBatchResult result) => Done = true;

    protected override void ExecuteCommand() => ServiceLocator.GetService<IUserLevelProvider>().GrantXp(amount);

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("amount", amount);
}
