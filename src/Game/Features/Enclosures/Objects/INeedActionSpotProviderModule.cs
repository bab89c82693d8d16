using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Has spots to which animals come.</summary>
public interface INeedActionSpotProviderModule : IActionSpotProviderModule
{
    /// <summary>What they come for.</summary>
    NeedType? NeedType { get; }
}
