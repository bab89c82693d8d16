using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>Says what in the scene the pointer can reach.</summary>
public sealed class ChangeCameraRaycastLayerMessage(object sender, params ChangeCameraRaycastLayerMessage.Layer[] layers)
    : MessageBase(sender)
{
    public Layer[] SelectedLayers => layers;

    /// <summary>The layers of the engine of the same names.</summary>
    public enum Layer
    {
        /// <summary>Everything.</summary>
        All = 0,
        MiniGames = 1,
        GroundCollider = 2,
    }
}
