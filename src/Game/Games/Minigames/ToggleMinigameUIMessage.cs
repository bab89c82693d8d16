using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>A little game begins or ends, and its panel comes or goes.</summary>
public sealed class ToggleMinigameUIMessage(IMinigame game, bool show) : MessageBase(game)
{
    public IMinigame Game => game;
    public bool Show => show;
}
