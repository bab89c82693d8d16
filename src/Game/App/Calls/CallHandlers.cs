using Halvorn.Core.WebServices;

namespace Halvorn.Fennic.App.Calls;

/// <summary>What a feature does with the answers of several calls, until it ends all of that at once.</summary>
public sealed class CallHandlers
{
    private readonly List<Action> detach = [];

    public void Add<T>(AsyncCall<T> call, Action<T> complete, Action<WebError> error)
    {
        call.OnComplete += complete;
        call.OnError += error;
        detach.Add(() =>
        {
            call.OnComplete -= complete;
            call.OnError -= error;
        });
    }

    public void Clear()
    {
        detach.ForEach(static end => end());
        detach.Clear();
    }
}
