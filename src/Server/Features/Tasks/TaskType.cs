namespace Halvorn.Fennic.Server.Features.Tasks;

internal enum TaskType { Task, Challenge, ZazLevel, Event, PremiumAccount, SeasonPass, Daily }
