using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Plans the notes of the publisher's services when the player leaves.</summary>
public sealed class PushNotificationNotifier : IService;
