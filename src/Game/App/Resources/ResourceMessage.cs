using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Resources;

/// <summary>A picture, sound or model has been loaded and can be used from now on.</summary>
public sealed class ResourceMessage(object sender, string resourceName, GameEntity? entity = null) : MessageBase(sender)
{
    public string ResourceName => resourceName;
    public GameEntity? Entity => entity;
}
