/*
 * Carries a title and a text from LoadingScreenTips.Fill to the view.
 */
namespace Halvorn.Fennic.Guidance.Tips;

/// <inheritdoc cref="ILoadingTip"/>
public sealed class VOLoadingTip : ILoadingTip
{
    public string TipTitle { get; set; } = "";
    public string Tip { get; set; } = "";
}
