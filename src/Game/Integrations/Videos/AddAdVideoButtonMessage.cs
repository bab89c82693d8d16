using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>A player has logged in, and these are his daily videos.</summary>
public sealed class AddAdVideoButtonMessage(object sender, Action<UserAdInfos> onClick, UserAdInfos data) : MessageBase(sender)
{
    /// <summary>For a button that offers one.</summary>
    public Action<UserAdInfos> OnClick => onClick;

    public UserAdInfos Data => data;
}
