/*
 * Replaces the account's term with its lapsed form when the command is executed, and adds no data
 * of its own to what is transferred.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Nobody has extended the account in time.</summary>
public sealed class DisablePremiumAccountCommand(VOPremiumAccount account) : AbstractCommand, IUnasked
{
    public override string CommandName => "disablePremiumAccount";

    protected override void ExecuteCommand() => account.Term = account.Term.Lapsed();

    protected override void AddTransferData(Dictionary<string, object?> data) { }
}
