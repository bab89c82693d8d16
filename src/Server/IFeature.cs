namespace Halvorn.Fennic.Server;

/// <summary>
/// A part of the game as the server sees it. The server finds every feature by itself, makes one of each (constructor parameters are other
/// features or what the server keeps) and learns from the attributes what it answers:
/// <code>
/// internal sealed class Wishes(Tables tables, Payments payments) : IFeature
/// {
///     // The command "makeWish" with its keys "wish_id" and "stars". What does not fit is refused and leaves no trace.
///     [Command]
///     public void MakeWish(Player player, string wishId, int stars)
///     {
///         var wishes = player.Get&lt;WishList&gt;();
///         if (wishes.Open.Count == 3) throw new Refusal("Three wishes are enough.");
///         wishes.Open.Add(wishId);
///         payments.Take(player, new BalancePrice(stars));
///     }
///
///     // The call "friends"/"getWishes", its parameters in the order sent.
///     [Call("friends")]
///     public IEnumerable&lt;string&gt; GetWishes(Player player, int count) => player.Get&lt;WishList&gt;().Open.Take(count);
///
///     // A template set, made once from content/server/tables/wishes.tsv.
///     [Templates("user")]
///     public IEnumerable&lt;Wish&gt; GetWishTemplates() => tables.Read&lt;Wish&gt;("wishes");
///
///     // The key "open_wishes" of the user record.
///     [UserRecord]
///     public IEnumerable&lt;string&gt; OpenWishes(Player player) => player.Get&lt;WishList&gt;().Open;
/// }
///
/// // What is stored about a player: loaded when asked for, written with the batch if it has changed. The name never changes.
/// [Document("WishList")]
/// internal sealed class WishList { public List&lt;string&gt; Open { get; set; } = []; }
/// </code>
/// There are also <see cref="RefreshAttribute"/> for news of the minute, <see cref="ActionAttribute"/> for rewards,
/// <see cref="ConditionAttribute"/> for what tasks ask for, <see cref="NewPlayerAttribute"/> and <see cref="ClosingAccountAttribute"/> for
/// a player who comes or leaves, <see cref="ServerStartAttribute"/>, and <see cref="TextsAttribute"/> for texts with other keys than the
/// tables'. A method marked <see cref="DeveloperAttribute"/> answers only with the developer setting.
/// <para>
/// A method need not look at the form of what it is sent: the <see cref="Examination"/> has refused missing keys, nulls, negative and huge
/// numbers and endless texts, unless the parameter allows them ([Range(-1, 9)], [MaxLength]). Arithmetic is checked, and an overflow
/// refuses. Whether the player may do it is the method's to say; where the client may be a little ahead, use <see cref="Overdraft"/>.
/// </para>
/// <para>
/// A document is read and written whole, so keep what changes often out of large ones. One that changes its shape needs a
/// <see cref="StepToVersionAttribute"/>. Other players are reached by <see cref="Player.Other"/>.
/// </para>
/// </summary>
internal interface IFeature;
