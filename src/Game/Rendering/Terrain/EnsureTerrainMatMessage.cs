using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <summary>A ground may be shown soon: its material is to be made ready.</summary>
public sealed class EnsureTerrainMatMessage(object sender, GroundDefinition definition) : MessageBase(sender)
{
    public GroundDefinition GroundDefinition => definition;
}
