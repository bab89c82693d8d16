namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>Brings new players into the game, and knows what that is worth.</summary>
public interface IRecruitManager
{
    /// <summary>By the points that they take.</summary>
    IReadOnlyList<RecruitRewardTemplate> RecruitReward { get; set; }

    /// <summary>Puts an invitation with the player's link on the clipboard, and tells him so.</summary>
    void CreateRefLink();

    /// <summary>Asks for the player's points. A <see cref="RecruitDataReceivedMessage"/> follows.</summary>
    void GetRecruitInfo();

    /// <summary>Acts for a developer as if the player had just come through the link of another one.</summary>
    void DebugHandleRecruitment(string recruiterID);
}
