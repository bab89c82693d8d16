namespace Halvorn.Fennic.Features.Needs;

/// <summary>A module of something in an enclosure that can meet a need without the player.</summary>
public interface IEnclosureNeedHandler
{
    EnclosureNeedHandlerPriority Priority { get; }

    /// <returns>Whether it has seen to the need. Nobody else is asked then.</returns>
    bool HandleEnclosureNeed(NeedModule need);
}
