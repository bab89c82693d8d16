using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>An action for a whole guild. Only the server carries it out; the game learns of it with the guild's next news.</summary>
public abstract class VOGuildAction : VOAction
{
    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) { }
}
