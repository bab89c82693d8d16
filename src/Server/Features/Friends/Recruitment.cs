using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>What a player has got for bringing others into the game. Whoever was brought in has one too.</summary>
[Document("Recruitment", OthersMayWrite = true)]
internal sealed class Recruitment
{
    public int RecruitedCount { get; set; }
    public List<string> ClaimedRewards { get; set; } = [];
    public int Points { get; set; }

    /// <summary>Somebody has brought this player in.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public bool WasRecruited { get; set; }

    /// <summary>Who did, as long as he has not been rewarded for it.</summary>
    public string? Recruiter { get; set; }
}
