using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>
/// Something that the game does for the player, most often a reward. The server does the same on its side, and learns from the command
/// that caused it how the client has named what was created.
/// </summary>
[JsonConverter(typeof(IActionConverter))]
public interface IAction
{
    void Execute();

    /// <summary>What the last execution has to tell the server.</summary>
    Dictionary<string, object?> GetParams();
}
