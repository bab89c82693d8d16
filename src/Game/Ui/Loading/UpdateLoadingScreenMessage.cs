using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>A step of the loading has begun, or is finished.</summary>
public sealed class UpdateLoadingScreenMessage(string message, object sender, bool finished = false) : MessageBase(sender)
{
    /// <summary>The key of the text for it.</summary>
    public string Message { get; } = $"load_{message}";

    public bool Finished => finished;
}
