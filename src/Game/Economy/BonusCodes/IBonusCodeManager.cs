namespace Halvorn.Fennic.Economy.BonusCodes;

/// <summary>Lets the player redeem the codes that he was given.</summary>
public interface IBonusCodeManager
{
    void ShowWindow();
}
