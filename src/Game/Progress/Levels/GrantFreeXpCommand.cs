/*
 * Counts the amount at once through the level provider's GrantXp, which may bring a new level
 * there and then, and hands the same amount over as transfer data.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Gives experience for nothing. Only servers for testers agree.</summary>
public sealed class GrantFreeXpCommand(int amount) : AbstractCommand
{
    public override string CommandName => "grantXp";

    protected override void ExecuteCommand() => ServiceLocator.GetService<IUserLevelProvider>().GrantXp(amount);

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("amount", amount);
}
