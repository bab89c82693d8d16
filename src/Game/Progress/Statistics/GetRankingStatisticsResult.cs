namespace Halvorn.Fennic.Progress.Statistics;

/// <summary>One of the player's counters, and the percent of the other players who have done less.</summary>
public sealed record GetRankingStatisticsResult(string statistic_key, int user_value, int percent);
