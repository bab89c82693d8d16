using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>The server has said what lies in a pack.</summary>
/// <param name="booster">The pack as it was sent.</param>
public sealed class OpenBoosterValidatedMessage(object sender, IBooster booster) : MessageBase(sender)
{
    public IBooster Booster => booster;
}
