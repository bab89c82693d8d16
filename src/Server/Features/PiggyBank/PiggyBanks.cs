using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.PiggyBank;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.PiggyBank;

/// <summary>Keeps the piggy banks, which fill for some days while their players empty tills.</summary>
internal sealed class PiggyBanks(Payments payments, GameConstants constants) : IFeature
{
    /// <summary>None for a player who never had one.</summary>
    [UserRecord]
    public Bank? PiggyBank(Player player) => player.Find<Bank>();

    [Action]
    public void ActivatePiggyBank(Player player)
    {
        var bank = player.Get<Bank>();
        (bank.Amount, bank.OnHold, bank.ExpireTime) = (0, false, player.Now.AddSeconds(constants[Savings.Seconds]));
    }

    [Action]
    public void OpenPiggyBank(Player player)
    {
        var bank = player.Get<Bank>();
        payments.Give(player, Savings.DiamondsFor(bank.Amount, (int)constants[Savings.Percent]), Currency.Premium);
        player.Get<PlayerStatistics>().Raise(Tallies.PiggyBankOpened());
        (bank.Amount, bank.OnHold, bank.ExpireTime) = (0, false, player.Now);
    }

    /// <summary>The player has emptied a till.</summary>
    public void Fill(Player player)
    {
        if (player.Find<Bank>() is { } bank && bank.ExpireTime > player.Now)
            bank.Amount = Savings.Fill(bank.Amount, 1, (int)constants[Savings.Most]);
    }

    /// <summary>
    /// It can be paid for until the next one begins: time may have run out while the player paid, or before his game could tell of it.
    /// </summary>
    public static bool IsFilled(Player player) => player.Find<Bank>() is { Amount: > 0, OnHold: false };

    /// <summary>It is paid for, and waits to be opened.</summary>
    public void Hold(Player player) => player.Get<Bank>().OnHold = true;

    /// <returns>Whole days; 0 for a player who never had one.</returns>
    [Condition]
    public int PiggyBankLastEnded(Player player) =>
        player.Read<Bank>().ExpireTime is { Ticks: > 0 } end ? (int)(player.Now - end).TotalDays : 0;

    [Document("PiggyBank")]
    internal sealed class Bank
    {
        /// <summary>Coins that it has collected.</summary>
        public int Amount { get; set; }

        public DateTimeOffset ExpireTime { get; set; }
        public bool OnHold { get; set; }
    }
}
