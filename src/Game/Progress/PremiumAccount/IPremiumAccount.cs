namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>How far the player has come with his premium account.</summary>
public interface IPremiumAccount
{
    uint CurrentLevel { get; }
    int TimesExtended { get; }
}
