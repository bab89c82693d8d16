namespace Halvorn.Fennic.Progress.Events.Cashbacks;

/// <summary>Who has spent so many diamonds gets so many percent of all of them back.</summary>
public sealed class VOCashbackThreshold
{
    public int Threshold { get; set; }
    public int Percent { get; set; }
}
