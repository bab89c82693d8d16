using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>
/// Something that the game does for the player, most often a reward. The server does the same on its side, and learns from the command
/// that caused it how the client has named what was created. <see cref="ActionLists"/> carries out and shows whole lists.
/// </summary>
[JsonConverter(typeof(IActionConverter))]
public interface IAction
{
    /// <summary>This version of the game has all that it takes to carry it out and to show it.</summary>
    bool IsSupported { get; }

    /// <param name="globalActionParams">What all actions of one list are told.</param>
    void Execute(Dictionary<GlobalActionParam, object> globalActionParams);

    /// <summary>What the last execution has to tell the server.</summary>
    Dictionary<string, object?> GetParams();

    /// <summary>Lets something that is used up refuse to be used.</summary>
    bool MayExecute(out string reason);

    string GetDebugString();
}
