namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Runs the contests between guilds.</summary>
public interface IGuildContestManager
{
    bool HasActiveContests { get; }

    void ShowWindow();
}
