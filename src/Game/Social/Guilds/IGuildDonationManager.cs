namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Takes what members give to their guild.</summary>
public interface IGuildDonationManager
{
    void ShowWindow();
}
