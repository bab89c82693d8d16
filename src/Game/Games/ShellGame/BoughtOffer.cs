using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>The player has bought what lay beside the reward of a shell.</summary>
public sealed record BoughtOffer(
    int ShellId, [property: JsonProperty("shell_game_id")] MongoId ShellgameId);
