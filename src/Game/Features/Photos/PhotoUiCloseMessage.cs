using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>The player has put a photo away, or it could not be kept: he wants no other one.</summary>
public sealed class PhotoUiCloseMessage(object sender) : MessageBase(sender);
