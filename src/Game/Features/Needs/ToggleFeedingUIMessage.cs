using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The buckets for an enclosure are to be shown or hidden.</summary>
public sealed class ToggleFeedingUIMessage(object sender, bool visible, EnclosureDataProvider enclosure, bool isTrough)
    : MessageBase(sender)
{
    public bool Visible => visible;
    public EnclosureDataProvider Enclosure => enclosure;

    /// <summary>The food goes into its trough.</summary>
    public bool IsTrough => isTrough;
}
