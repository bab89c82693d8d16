namespace Halvorn.Fennic.Server.Features.ShellGame;

/// <summary>What lies under a cup: a reward, and something that can be bought for diamonds.</summary>
/// <param name="PriceDiscount">What it costs for who has just opened the shell.</param>
internal sealed record Shell(int ShellId, Entry Reward, Entry Offer, uint Price, uint PriceDiscount);
