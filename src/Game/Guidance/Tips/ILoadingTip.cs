namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Something worth knowing, to be read while the game loads.</summary>
public interface ILoadingTip
{
    string TipTitle { get; set; }
    string Tip { get; set; }
}
