namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>How the window of tips shows a tip.</summary>
public enum TipType
{
    Text = 0,
    Image = 1,
}
