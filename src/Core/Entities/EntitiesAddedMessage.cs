using Halvorn.Core.Messages;

namespace Halvorn.Core.Entities;

/// <summary>Entities have joined the park, all at once.</summary>
public sealed class EntitiesAddedMessage(object sender, IEnumerable<GameEntity> entities, string layer) : MessageBase(sender)
{
    public IEnumerable<GameEntity> Entities => entities;
    public string Layer => layer;
}
