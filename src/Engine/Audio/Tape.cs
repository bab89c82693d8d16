namespace Halvorn.Engine.Audio;

/// <summary>A take while it is played, page by page: one is heard while the next one is read.</summary>
internal sealed class Tape
{
    /// <summary>Those that have ended, for the next sounds.</summary>
    private static readonly Stack<Tape> Spare = [];

    private Page page = new(), next = new();
    private Take? take;
    private int first;

    /// <summary>After its end it goes on from its beginning.</summary>
    public bool Loops { get; private set; }

    /// <summary>How many moments of the page are to be heard.</summary>
    public int Length => HasNext ? Page.Length : take!.Length - first;

    /// <summary>The samples of the page, and of the moment after it.</summary>
    public ReadOnlySpan<short> Samples => page.Samples;

    private bool HasNext => Loops || first + Page.Length < take!.Length;

    /// <summary>Begins to read, so that the take can be heard soon.</summary>
    public static Tape Of(Take take, bool loops)
    {
        Tape? tape;
        lock (Spare)
            if (!Spare.TryPop(out tape)) tape = new();
        (tape.take, tape.first, tape.Loops) = (take, 0, loops && take.Length > 0);
        tape.page.Want(new(take, 0, tape.Loops));
        tape.ReadAhead();
        return tape;
    }

    /// <summary>Nobody plays it any more.</summary>
    public void End()
    {
        take = null;
        page.Want(null);
        next.Want(null);
        lock (Spare) Spare.Push(this);
    }

    /// <summary>How many moments can be played from this one of the page on, unless more are read meanwhile.</summary>
    public int Ready(int moment) =>
        !page.There ? 0 : !HasNext ? int.MaxValue : Page.Length - moment + (next.There ? Page.Length : 0);

    /// <summary>Goes on to the next page.</summary>
    /// <returns>False if there is none.</returns>
    public bool Turn()
    {
        if (!HasNext) return false;
        (page, next, first) = (next, page, Following);
        ReadAhead();
        return true;
    }

    private int Following => Loops ? (first + Page.Length) % take!.Length : first + Page.Length;

    private void ReadAhead() => next.Want(HasNext ? new(take!, Following, Loops) : null);
}
