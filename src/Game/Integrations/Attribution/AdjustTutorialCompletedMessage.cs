namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>The player has learnt the first steps.</summary>
public sealed class AdjustTutorialCompletedMessage : AdjustMessage
{
    public override string ToString() => $"{nameof(AdjustTutorialCompletedMessage)} callbackParams=[{Pairs}]";
}
