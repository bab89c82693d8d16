using Halvorn.Engine.Logging;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>Keeps from the server what it would refuse.</summary>
internal static class WaitingNeeds
{
    /// <summary>An object or a keeper may have met the need while the player was at it, or its animals may have left.</summary>
    /// <param name="need">Its timer.</param>
    /// <param name="command">What is left undone otherwise.</param>
    public static bool IsWaiting(this NeedModule? need, string command)
    {
        if (need is { HasNeed: true } && need.Animals.Any(animal => animal.Template.NeedOf(need.NeedType) is not null)) return true;
        Log.Info($"Nobody waits for {command}.");
        return false;
    }
}
