using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Asks the player whether the platform's game service may know him.</summary>
public sealed class GooglePlayGamesSDKConsentService : IService;
