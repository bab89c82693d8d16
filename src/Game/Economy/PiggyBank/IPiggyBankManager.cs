namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>Keeps the piggy bank, which collects along with the tills for a while.</summary>
public interface IPiggyBankManager
{
    /// <summary>It begins empty, and shows itself.</summary>
    void Activate();

    /// <summary>It is empty and has ended.</summary>
    void Reset();

    /// <summary>What it holds, in diamonds.</summary>
    int GetCurrentReward();

    /// <summary>Whole days; 0 if it has never ended.</summary>
    int GetDaysSinceExpiry();

    void ShowMainWindow();
}
