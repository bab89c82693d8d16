using Halvorn.Fennic.Integrations.Videos.Films;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>The settings of the videos.</summary>
/// <param name="AppKey">Names the game to whoever provides them.</param>
/// <param name="Failure">What is to go wrong with each.</param>
/// <param name="LogAllEvents">All that happens to one is written to the log.</param>
public sealed record VideoData(string AppKey, CinemaFailure Failure, bool LogAllEvents);
