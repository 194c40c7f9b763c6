namespace Tumbloo.GameEvents;

/// <summary>The timed offer was bought.</summary>
public sealed class TimedOfferBought : GameEvent;

/// <summary>There is no timed offer any more.</summary>
public sealed class TimedOfferCleared : GameEvent;

/// <summary>The player saw the timed offer.</summary>
public sealed class TimedOfferPopupShown : GameEvent;

/// <summary>The offer of a world was bought.</summary>
public sealed class WorldOfferBought : GameEvent;

/// <summary>There is no offer of a world any more.</summary>
public sealed class WorldOfferCleared : GameEvent;

/// <summary>The offer of a world changed.</summary>
public sealed class WorldOfferRefreshed : GameEvent;

/// <summary>The player saw the offer of a world.</summary>
public sealed class WorldOfferPopupShown : GameEvent;

/// <summary>An offer sent by the server was bought.</summary>
public sealed class NewOfferBought : GameEvent
{
    public string offerId = "";
}

/// <summary>The piggy bank starts from empty.</summary>
public sealed class PiggyReset : GameEvent;
