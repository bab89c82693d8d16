using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>The player wants to take a photo of his park.</summary>
public sealed class PhotoModeMessage(object sender) : MessageBase(sender);
