using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The change of the terrain that the player is drawing has another price.</summary>
public sealed class UpdateUITerrainMessage(object sender, int currentPrice) : MessageBase(sender)
{
    public int CurrentPrice => currentPrice;
}
