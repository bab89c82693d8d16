using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Plays videos that bring the player something.</summary>
public sealed class VideoAdService : IService;
