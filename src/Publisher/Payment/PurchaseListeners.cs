using Halvorn.Engine.Logging;
using Marvet.Exceptions;

namespace Marvet.Payment;

/// <summary>Tells all who follow the purchases, in the order in which they came. One that fails holds up no other.</summary>
public sealed class PurchaseListeners
{
    private readonly List<IPurchaseListener> listeners = [];

    public void Register(IPurchaseListener listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void Unregister(IPurchaseListener listener) => listeners.Remove(listener);

    public void Tell(Action<IPurchaseListener> news)
    {
        var failures = new ExceptionPool(null);
        foreach (var listener in listeners.ToArray())
            try { news(listener); }
            catch (Exception error) { failures.Add(error); }
        if (failures.IntoException() is { } failure) Log.Exception(failure);
    }
}
