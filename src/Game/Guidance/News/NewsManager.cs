using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News;

/// <inheritdoc cref="INewsManager"/>
public sealed class NewsManager(IMessageBus messageBus, ICoroutineStarter routines) : InitializableService(messageBus), INewsManager
{
    private MessageSubscriptionToken? firstRefresh;

    public override int PriorityNum => 8;

    public void ShowWindow() => Open(shouldClose: false);

    /// <summary>Once in each run, as soon as the server has told how the park is.</summary>
    protected override void InitializeSelf()
    {
        firstRefresh = AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(_ =>
        {
            firstRefresh!.Dispose();
            routines.StartCoroutine(OpenSoon());
        }));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    private IEnumerator OpenSoon()
    {
        yield return null;
        Open(shouldClose: true);
    }

    private void Open(bool shouldClose) => Bus.Publish(new Navigate(
        this, typeof(NewsWindow), mode: WindowMode.None, windowAction: new NewsWindowAction(shouldClose)));
}
