using System.Numerics;

namespace Tumbloo;

/// <summary>A strip of cards that the player drags or taps, and that always comes to rest with one card in the middle: the selected one.</summary>
public class Carousel : Component
{
    // Nearer than this the card is there.
    const float Arrival = 2;

    Vector2 m_adaptedItemSize;
    State m_state;
    Action<int, bool>? m_onItemSelectedAction;
    float m_adaptiveScale = 1;
    float m_adaptivePadding;
    int m_animatingToIndex = -1;
    float m_animatingSnapSpeed;
    float m_culledWidth;

    public enum State { Idle, Animate, Drag }

    /// <summary>The moving strip. It hangs on the middle of its parent by its left end, and its height decides on that of the cards.</summary>
    public required Control Content { get; init; }

    /// <summary>A button with a <see cref="CarouselItemContainer"/>.</summary>
    public required Func<Button> ItemHolder { get; init; }

    /// <summary>Gets the width of one card.</summary>
    public Control? CarouselHolder { get; init; }

    /// <summary>Cards outside of it are hidden.</summary>
    public required Control Viewport { get; init; }

    public required Func<Control> ItemTemplate { get; init; }

    /// <summary>Between two cards, as long as they have the size they were made with.</summary>
    public float Padding { get; init; }

    /// <summary>Of the cards beside the selected one.</summary>
    public float BaseItemScale { get; init; } = 0.75f;
    public float SelectedItemScale { get; init; } = 1;

    public float BaseSnapSpeed { get; init; } = 150;

    /// <summary>Asked when a card is chosen from code: true goes one card towards it, false all the way. The tutorial leads from card to card.</summary>
    public Func<bool> MovesStepwise { get; init; } = () => false;

    /// <summary>The coming-soon card included.</summary>
    public int itemsCount { get; private set; }

    /// <summary>What makes the card at each position do something, where anything does.</summary>
    public List<CarouselItem?> items { get; } = [];
    public List<CarouselItemContainer> itemContainers { get; } = [];

    protected internal bool m_hasComingSoon { get; private set; }
    protected internal int m_selectedIndex { get; private set; } = -1;

    /// <summary>From a card's position to the data it shows.</summary>
    protected internal int[]? m_sorter { get; set; }

    /// <summary>Fills the strip, once. The selector is asked last, when all cards are there.</summary>
    public void Setup(int itemCount, Func<int> indexSelector, Func<Control>? comingSoonTemplate)
    {
        m_hasComingSoon = comingSoonTemplate != null;
        itemsCount = itemCount + (m_hasComingSoon ? 1 : 0);

        var originItemSize = ItemTemplate().Area.Size;
        m_adaptiveScale = Content.Height / originItemSize.Y;
        m_adaptedItemSize = originItemSize * m_adaptiveScale;
        m_adaptivePadding = Padding * m_adaptiveScale;
        CarouselHolder?.Width = m_adaptedItemSize.X;
        Content.Width = itemsCount * m_adaptedItemSize.X + m_adaptivePadding * (itemsCount - 1);
        ContentX = 0;

        for (var i = 0; i < itemsCount; i++) AddCard(i, i == itemCount ? comingSoonTemplate! : ItemTemplate);
        InitElementSort();
        SetupElements();
        SelectItem(indexSelector(), animated: false);
    }

    public void Setup(int itemCount, Func<Control>? comingSoonTemplate, int indexToSelect) => Setup(itemCount, () => indexToSelect, comingSoonTemplate);

    public void SelectItem(int index, bool animated)
    {
        if (animated)
        {
            Animate(MovesStepwise() ? Math.Max(0, m_selectedIndex + Math.Sign(index - m_selectedIndex)) : index);
            UpdateSelectedIndex();
            return;
        }

        ContentX = GetPosForIndex(index);
        UpdateSelectedIndex();
        m_state = State.Idle;
        Cull();
    }

    /// <summary>Hears the selected position, and whether that is the coming-soon card, also during a drag.</summary>
    public void Subscribe(Action<int, bool> callback) => m_onItemSelectedAction += callback;

    public int GetSelectedIndex() => m_selectedIndex;

    public bool IsInIdle() => m_state == State.Idle;

    /// <summary>Where the strip rests with this card in the middle.</summary>
    public float GetPosForIndex(int index) => -Step * index - m_adaptedItemSize.X * 0.5f;

    public int GetSorterIdByIndex(int index) => m_sorter![index];

    public void OnUnselect(int index) => Scale(index, BaseItemScale);

    /// <summary>0 with the selected card in the middle, 1 from half a card away.</summary>
    public float GetNormalizedDistanceFromSelection() =>
        Math.Clamp(MathF.Abs(ContentX - GetPosForIndex(m_selectedIndex)) / (Step * 0.5f), 0, 1);

    // Called by whatever lets the player move the strip.

    public void OnCarouselBeginDrag() => m_state = State.Drag;

    public void OnCarouselDrag(Vector2 scrollPosition)
    {
        if (m_state != State.Animate) UpdateSelectedIndex();
    }

    /// <param name="swing">How much further the hand's speed carries the strip.</param>
    public void OnCarouselEndDrag(float swing = 0)
    {
        Animate(PositionAt(ContentX + swing));
        UpdateSelectedIndex();
    }

    /// <summary>Tells each card its place; the coming-soon card has none.</summary>
    protected virtual void SetupElements()
    {
        if (m_sorter == null) InitElementSort();
        for (var i = 0; i < RealCount; i++)
        {
            if (items[i] is not { } item) continue;
            item.index = i;
            item.OnAddedToCarousel(this);
        }
    }

    /// <summary>Says which data each position shows: here, in their order.</summary>
    protected virtual void InitElementSort() => m_sorter = [.. Enumerable.Range(0, RealCount)];

    protected sealed override void Frame(float seconds)
    {
        if (m_state == State.Animate) MoveOn(seconds);
        if (IsCard(m_selectedIndex))
        {
            Scale(m_selectedIndex, float.Lerp(SelectedItemScale, BaseItemScale, GetNormalizedDistanceFromSelection()));
        }

        // The player may also widen the window.
        if (m_state != State.Idle || m_culledWidth != Viewport.Width) Cull();
    }

    int RealCount => itemsCount - (m_hasComingSoon ? 1 : 0);

    /// <summary>From one card to the next.</summary>
    float Step => m_adaptedItemSize.X + m_adaptivePadding;

    float ContentX
    {
        get => Content.Offset.X;
        set => Content.Offset = new(value, 0);
    }

    void AddCard(int position, Func<Control> template)
    {
        var holder = ItemHolder();
        holder.Anchors = Places.Left;
        holder.Size = m_adaptedItemSize;
        holder.Offset = new(m_adaptedItemSize.X * 0.5f + Step * position, 0);
        holder.Clicked += () => SelectItem(position, animated: true);
        var card = template();
        holder.Children.Add(card);
        Content.Children.Add(holder);
        itemContainers.Add(holder.Get<CarouselItemContainer>());
        items.Add(card.Find<CarouselItem>());
        Scale(position, BaseItemScale);
    }

    void Animate(int index)
    {
        m_animatingToIndex = index;
        m_state = State.Animate;
        // At no distance this is infinite, and the strip is there at once.
        var way = MathF.Abs(ContentX - GetPosForIndex(index));
        m_animatingSnapSpeed = BaseSnapSpeed / MathF.Sqrt(way);
        if (way >= Arrival) PopupMotion.Sound("CardTurn");
    }

    void MoveOn(float seconds)
    {
        var target = GetPosForIndex(m_animatingToIndex);
        var part = float.IsInfinity(m_animatingSnapSpeed) ? 1 : Math.Clamp(m_animatingSnapSpeed * seconds, 0, 1);
        ContentX = float.Lerp(ContentX, target, part);
        if (MathF.Abs(ContentX - target) < Arrival)
        {
            ContentX = target;
            m_state = State.Idle;
            m_animatingToIndex = -1;
            m_animatingSnapSpeed = 0;
        }

        UpdateSelectedIndex();
        if (m_state == State.Idle && IsCard(m_selectedIndex)) items[m_selectedIndex]!.OnAnimationFinishedSelected();
    }

    /// <summary>The card that lies in the middle; exactly between two it is the even one.</summary>
    int PositionAt(float x) =>
        Math.Clamp((int)MathF.Round(-0.5f - (x - m_adaptivePadding * 0.5f) / Step, MidpointRounding.ToEven), 0, Math.Max(0, itemsCount - 1));

    void UpdateSelectedIndex()
    {
        var old = m_selectedIndex;
        m_selectedIndex = PositionAt(ContentX);
        if (m_selectedIndex == old) return;
        m_onItemSelectedAction?.Invoke(m_selectedIndex, m_hasComingSoon && m_selectedIndex == itemsCount - 1);
        if (IsCard(old)) OnUnselect(old);
    }

    void Cull()
    {
        m_culledWidth = Viewport.Width;
        var visible = LayouterHelper.GetBox(Viewport);
        foreach (var container in itemContainers)
        {
            if (LayouterHelper.AreIntersecting(visible, LayouterHelper.GetBox(container.rect))) container.CullingShow();
            else container.CullingHide();
        }
    }

    bool IsCard(int position) => position >= 0 && position < items.Count && items[position] != null;

    void Scale(int position, float scale) => itemContainers[position].rect.LocalScale = new(scale * m_adaptiveScale);
}
