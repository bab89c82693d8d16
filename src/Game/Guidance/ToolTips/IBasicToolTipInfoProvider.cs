using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>What a <see cref="BasicToolTipInfo"/> shows.</summary>
public interface IBasicToolTipInfoProvider
{
    string Title { get; }
    string Description { get; }

    /// <summary>Why it can't be had or done now.</summary>
    string? ErrorMessage { get; }

    IBasePrice? Price { get; }
}
