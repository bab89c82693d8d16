using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Terrain;

/// <summary>The player begins to paint the land, or has finished.</summary>
public sealed class ToggleEditTerrainMessage(object sender, bool show) : MessageBase(sender)
{
    public bool Show => show;
}
