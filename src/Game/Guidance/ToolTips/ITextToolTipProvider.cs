namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>Knows itself what its tooltip says, in words and not as the keys of texts.</summary>
public interface ITextToolTipProvider
{
    string? ToolTipTitle { get; }
    string? ToolTipText { get; }
}
