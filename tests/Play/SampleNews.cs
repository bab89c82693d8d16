using Halvorn.Fennic.Ui.Popups.Backend;

namespace Halvorn.Tests.Play;

/// <summary>Shows what the server has to tell.</summary>
public sealed class SampleNews : BackendNotification<BackendNotificationData>;
