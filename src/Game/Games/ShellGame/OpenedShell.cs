using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>A shell that the player has opened, once more if he has done so before.</summary>
public sealed record OpenedShell(
    int ShellId, [property: JsonProperty("opened")] EpochTime OpenedTime, [property: JsonProperty("shell_game_id")] MongoId ShellgameId);
