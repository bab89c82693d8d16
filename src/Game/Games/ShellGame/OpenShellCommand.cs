/*
 * Opens a shell as a command, possible only while a game runs, before its last cycle and once per
 * cycle. Executing it gives the reward on a first opening, and the transfer data then reports what
 * the reward has produced.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>Opens a shell. The first time in a game it gives its reward.</summary>
public sealed class OpenShellCommand : AbstractCommand
{
    private readonly Shell shell;
    private readonly IShellgameManager game;
    private List<Dictionary<string, object?>> rewarded = [];

    public OpenShellCommand(Shell shell, IShellgameManager game)
    {
        (this.shell, this.game) = (shell, game);
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "openShell";

    /// <summary>The last cycle may have begun while the shells were shuffled.</summary>
    protected override bool IsStillPossible =>
        game is { ShellOpenedThisCycle: false, ActiveShellgame.Cycles: var cycles } && !cycles.IsLastCycle(EpochTime.NOW().ToLong());

    protected override void ExecuteCommand()
    {
        // The manager records the opening only after this command, so the question still concerns
        // earlier cycles.
        if (!game.ShellHasBeenOpened(shell.ShellId)) rewarded = new[] { shell.Reward }.ExecuteAll();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("shell_id", shell.ShellId);
        // A repeated opening leaves the list empty, and then only shell_id is sent.
        if (rewarded is not [var created]) return;
        data.Add("action_params", rewarded);
        if (shell.Reward is not AddProductAction product) return;
        data.Add("product_id", product.ProductId);
        data.Add("user_product_id", created.GetValueOrDefault("user_product_id"));
    }
}
