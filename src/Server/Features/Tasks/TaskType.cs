namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Where a task comes from.</summary>
internal enum TaskType { Task, Challenge, ZazLevel, Event, PremiumAccount, SeasonPass, Daily }
