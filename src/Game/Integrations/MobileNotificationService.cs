using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Shows notes of the game while it is closed.</summary>
public sealed class MobileNotificationService : IService;
