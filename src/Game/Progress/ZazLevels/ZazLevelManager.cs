/*
 * Keeps the zoo's rank in memory: received user data sets it, and ChangeZazLevel overwrites it
 * until the next such message. The ladder window isn't opened directly but by a navigation
 * request, published at once or queued.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.ZazLevels;

/// <inheritdoc cref="IZazLevelManager"/>
public class ZazLevelManager : InitializableService, IZazLevelManager
{
    public ZazLevelManager(IMessageBus messageBus) : base(messageBus) =>
        messageBus.Subscribe<UserDataReceivedMessage>(message => ZazLevel = message.UserData.ZazLevel);

    public int ZazLevel { get; private set; }

    /// <summary>
    /// Nothing is announced or sent from here, and the number isn't checked; callers that need
    /// others to know must tell them.
    /// </summary>
    public void ChangeZazLevel(int newLevel) => ZazLevel = newLevel;

    public void ShowWindow(bool enqueued = false)
    {
        var navigate = new Navigate(this, typeof(ZazLevelWindow));
        if (enqueued) ServiceLocator.GetService<IUIManager>().AddToQueue(new EnqueuedNavigate(navigate, Bus));
        else Bus.Publish(navigate);
    }

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() { }
}
