using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>Rewards players for bringing others into the game.</summary>
internal sealed class Recruits(Tables tables, GameConstants constants, Payments payments, BoosterPacks packs) : IFeature
{
    private readonly IReadOnlyList<Row> steps = [.. tables.Read<Row>("premium").Where(row => row.Kind == "recruit")];

    [Templates("friends")]
    public IEnumerable<object> GetRecruitRewardTemplates() =>
        steps.Select(step => new { _id = step.Id, RequiredPoints = step.Level, Reward = step.Actions[0] });

    [UserRecord("recruited")] public Recruitment? Recruited(Player player) => player.Find<Recruitment>();

    [UserRecord] public string? Ref(Player player) => Recruited(player)?.WasRecruited == true ? RecruitTerms.Referrer : null;

    [Condition] public bool Referrer(Player player, string? userRef) => userRef == Ref(player);

    [Call("friends")]
    public object GetRecruitInfo(Player player) => new { Recruited = Recruited(player) };

    /// <summary>The id comes from a link, so it may be anybody's or nobody's. Then nothing comes of it, and the answer says so.</summary>
    [Command]
    public object RecruitSuccess(Player player, string userId, string recruiterId)
    {
        if (userId != player.Id) throw new Refusal("Nobody is recruited for another one.");
        if (recruiterId == player.Id || player.FindOther(recruiterId) is not { } recruiter
            || !RecruitTerms.IsNewcomer(player.Get<Experience>().Xp, Recruited(player) is not null))
            return new { Recruited = false };
        (player.Get<Recruitment>().WasRecruited, player.Get<Recruitment>().Recruiter) = (true, recruiter.Id);
        recruiter.Get<Recruitment>().RecruitedCount++;
        return new { Recruited = true };
    }

    /// <summary>
    /// The player has reached a level. Only who stays for a while brings points to the one who has brought him, for anybody can begin ten
    /// zoos in a minute.
    /// </summary>
    public void Reward(Player player)
    {
        if (player.Read<Experience>().Level < constants[RecruitTerms.LevelKey] || Recruited(player)?.Recruiter is not { } recruiter) return;
        player.Get<Recruitment>().Recruiter = null;
        player.FindOther(recruiter)?.Get<Recruitment>().Points += (int)constants["recruit_points"];
    }

    /// <param name="userProductId">The stack that takes the products.</param>
    /// <param name="boosterIds">The packs of cards, if that is the reward.</param>
    [Command]
    public void ClaimRecruitReward(Player player, string rewardId, string? userProductId = null, string[]? boosterIds = null)
    {
        var step = steps.FirstOrDefault(step => RecruitTerms.RewardId(step.Level) == rewardId);
        if (step is null || Recruited(player) is not { } earned || !RecruitTerms.MayClaim(earned.Points, step.Level, earned.ClaimedRewards))
            throw new Refusal($"\"{rewardId}\" can't be claimed.");
        earned.ClaimedRewards.Add(rewardId);
        var (reward, amount) = (step.Actions[0], step.Actions[0].Whole("amount"));
        switch (reward.Type)
        {
            case "GrantBalanceAction":
                payments.Give(player, amount, Enum.Parse<Currency>(reward.Text("currency")!, ignoreCase: true));
                break;
            case "AddProductAction":
                player.Get<Stock>().Add(reward.Text("product_id")!, amount, player.Now, earnsExperience: false, id: userProductId);
                break;
            case "AddBoosterAction":
                packs.AddBooster(player, reward.Text("booster_id")!, new(Wire.Element(new { boosterIds })), amount);
                break;
        }
    }

    private sealed record Row(string Kind, string Id, int Level, IReadOnlyList<Entry> Actions);
}
