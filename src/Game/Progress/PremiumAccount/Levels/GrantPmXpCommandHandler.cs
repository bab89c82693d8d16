using Halvorn.Core.Service;
using Halvorn.Fennic.Debug;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>Gives the premium account experience for nothing. Only servers for testers agree.</summary>
public sealed class GrantPmXpCommandHandler(int grantedXp) : AbstractDebugCommandHandler
{
    public override string CommandName => "grantXpPm";

    public override void ExecuteCommand() => ServiceLocator.GetService<IPremiumAccountManager>().GetLevelManager().GrantXp(grantedXp);

    public override void AddTransferData(Dictionary<string, object?> data) => data.Add("grantedXp", grantedXp);
}
