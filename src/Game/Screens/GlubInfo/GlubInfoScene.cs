/*
 * Builds the controls of the page about one race and connects them to the components that fill
 * them later. Build gets the card, the details and two lists from helpers that return each control
 * together with its component, then gives these to one GlubInfoScreen. That screen is created
 * after the controls it needs, and its methods are hooked to the buttons once it exists. No race
 * is chosen here, so texts and colours that depend on one stay open until the components are set
 * up.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Lays the page about one race out: the race on the left, what there is to know on the right, and below it what to do.</summary>
static class GlubInfoScene
{
    /// <summary>
    /// Card, gap and panel take 600 + 50 + 1000 = 1650 units side by side; a change to one width
    /// moves the whole row.
    /// </summary>
    const float CardWidth = 600;
    const float PanelWidth = 1000;
    const float PanelHeight = 580;
    /// <summary>
    /// 900, which leaves 50 free on each side of the panel.
    /// </summary>
    const float RowWidth = PanelWidth - 100;

    public static IEnumerable<SceneObject> Build()
    {
        var (card, preview, visual, stars, slots) = Card();
        var (detailsContent, details) = Details();
        // Called twice for two separate lists with covers of their own; nothing here says which
        // upgrades each one shows.
        var (spellsContent, spells) = List();
        var (upgradesContent, upgrades) = List();
        // The same three contents go into PanelContentList below in the same order; keep the two
        // lists in step when a tab is added.
        var panels = new Control { Size = new(PanelWidth, PanelHeight), Plate = Looks.Card, Children = { detailsContent, spellsContent, upgradesContent } };
        var tabs = WidgetTemplates.Tabs();

        var price = new Label { Look = Looks.Text with { Size = 38 } };
        // Sits on the upgrade button as its child, and is also handed to the screen as
        // UpgradeLocked so that it can be switched.
        var noShards = CardTemplates.LockedCorner();
        var upgradeText = new Label { Look = Looks.Text with { Size = 46 }, Components = { new LocalizedText(TB_STR_GLUB_INFO_SCREEN_UPGRADE) } };
        var upgrade = new Button
        {
            Name = "Upgrade", Tag = "GlubUpgradeButton", Size = new(430, 128),
            Children = { new Column { Children = { upgradeText, price } }, noShards },
        };
        var select = new TextButton
        {
            Name = "Select", Tag = "GlubSelectButton", Look = Looks.Green, Size = new(400, 128),
            Components = { new LocalizedText(TB_STR_SELECT) },
        };
        var locked = new Row
        {
            Plate = Looks.Bar,
            Padding = new(50, 22),
            Spacing = 20,
            Children =
            {
                new Image { Picture = Icons.Lock, Size = new(52) },
                new Label { Look = Looks.Text with { Size = 40 }, Components = { new LocalizedText(TB_STR_GLUB_CARD_UNLOCK_CONDITION) } },
            },
        };

        // Single throws unless the slots hold exactly one ArtefactVisualContainer, so a change to
        // that button's build shows up as soon as the page is made. The braces after Clips add the
        // press clip to the player's existing dictionary instead of replacing it.
        var info = new GlubInfoScreen
        {
            GlubInfoPreview = preview,
            VisualSettings = visual,
            UpgradeVFX = stars,
            ArtefactVisualContainer = slots.All<ArtefactVisualContainer>().Single(),
            ArtefactVisualContainerButton = slots,
            Tabs = tabs.Get<NavigationTab>(),
            PanelContentList = [detailsContent, spellsContent, upgradesContent],
            Details = details,
            Spells = spells,
            Upgrades = upgrades,
            UpgradeButton = upgrade,
            UpgradeButtonAnimation = upgrade.Components.Add(new ClipPlayer
            {
                Target = upgrade, Unscaled = true,
                Clips = { [WidgetClips.ButtonPress] = WidgetClips.Press() },
            }),
            UpgradeCostText = price,
            UpgradeLocked = noShards,
            SelectButton = select,
            LockedGlubText = locked,
        };
        // These can only be hooked now, as the handlers are methods of the screen component, which
        // itself needed the buttons to be created.
        upgrade.Clicked += info.OnUpgradePressed;
        select.Clicked += info.OnSelectButtonPressed;
        slots.Clicked += info.OpenArtefactsPopup;

        // All three are put in the row, and the screen holds each of them. The two buttons with
        // the gap between them take 430 + 50 + 400 = 880 of the panel's 1000, so the row has no
        // room for the locked note beside both.
        var buttons = new Row { Height = 128, Spacing = 50, Children = { upgrade, select, locked } };
        // The negative spacing pushes the tabs 14 units into the panel, so that they look attached
        // to it.
        var right = new Column { Spacing = 30, Children = { new Column { Spacing = -14, Children = { tabs, panels } }, buttons } };
        var screen = new MenuScreen { Name = "GlubInfo", Components = { info } };
        screen.Content.Children.Add(new Row { Spacing = 50, Offset = new(0, -54), Children = { card, right } });
        screen.Counters.Children.Add(ProgressTemplates.CurrencyPlate(CurrencyType.Soft, CurrencyType.Hard));
        screen.AddBackButton(info.OnBackButtonPressed);
        return MenuScreen.WholeScene(screen);
    }

    /// <summary>The living race on a card in the colours of its rarity.</summary>
    static (Control, GlubInfoPreview, GlubCardVisual, Particles, Button) Card()
    {
        // A title that is too long for its 540 units is not broken into lines but may shrink from
        // 66 down to 30.
        var title = new Label
        {
            Look = Looks.Title with { Size = 66, Wrap = false, SmallestSize = 30 },
            Size = new(CardWidth - 60, 84), Place = Places.Top, Offset = new(0, -20),
        };
        var stars = CardTemplates.RarityStars(54, top: 106);
        // Has the same offset as the picture below, which keeps the rays centred on the race.
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"), Size = new(560), Offset = new(0, 88),
            Components = { new Transform2DRotator() },
        };
        // GlubIcon scales the race by the smaller side of this square and a part of at most 0.74,
        // so the body gets about 252 units here.
        var picture = new Control { Size = new(340), Offset = new(0, 88) };
        var ready = new Control
        {
            Anchors = Places.UpperRight, Offset = new(-84, -240),
            Children = { new Image { Picture = Icons.Upgrade, Size = new(110), Components = { new Hopping() } } },
        };

        var stats = new Label { Look = Looks.Text with { Size = 42 } };
        var trophies = CardTemplates.MasteryBar(460, 52, badgeSize: 92);
        var slots = ArtefactVisualContainer.BuildButton(new Row { Spacing = 26 }, 112, new(CardWidth - 60, 140));
        var lower = new Column
        {
            Place = Places.Bottom, Offset = new(0, 14), Size = new(CardWidth - 28, 316),
            Plate = Plate.Flat(Palette.Night, 36), Spacing = 14,
            Children = { slots, stats, trophies },
        };

        // Needs a plate from the start, because GlubCardVisual.Init copies it and changes only the
        // colours; corner, lip height and shadow set here stay. The lower plate is treated the
        // same way.
        var back = new Control { Anchors = Anchors.Fill, Plate = new() { Corner = 50, LipHeight = 10, Shadow = 0.4f } };
        // Rays, shards animation and star burst are not given to it, so its SetUpgradeState
        // changes nothing on this card. The preview switches the rays as AfterLvlUp instead, and
        // the burst goes to the screen as UpgradeVFX.
        var visual = new GlubCardVisual { GradientBack = back, Bottom = lower, Stars = stars.Children };
        var preview = new GlubInfoPreview
        {
            GlubTitleText = title,
            GlubProgressBar = trophies.Get<GlubMasteryProgressBar>(),
            GlubImgContainer = picture,
            StatsText = stats,
            LevelUpReady = ready,
            AfterLvlUp = rays,
        };
        var burst = CardTemplates.Stars();
        burst.LocalPosition = new(0, 32);
        // The order of the children matters: the back comes first and the rays before the picture,
        // so that they lie behind the race, while title, stars and burst come after the lower
        // plate.
        var card = new Control
        {
            Name = "GlubInfoPreview", Size = new(CardWidth, 850),
            Components = { preview, visual },
            Children = { back, rays, picture, lower, title, stars, ready, burst },
        };
        return (card, preview, visual, burst, slots);
    }

    static (Control, GlubDetailsPanel) Details()
    {
        var description = new Label { Look = Looks.OnCard with { Size = 42 }, LongestLine = RowWidth - 60 };
        var tribe = new Label { Look = Looks.Text with { Size = 36 } };
        // White is only a start; GlubDetailsPanel.Setup puts the rarity's colour over it and needs
        // this plate to be there.
        var tribePlate = new Row { Plate = Plate.Flat(Color.White), Padding = new(44, 12), Children = { tribe } };

        var number = Looks.OnCard with { Size = 54 };
        var levelLabel = new Label { Look = number with { Size = 42 }, Components = { new LocalizedText(TB_STR_GLUB_LEVEL) } };
        // Both stand in the same row, but the panel shows either the level or the text for the
        // highest one.
        var (level, highest) = (new Label { Look = number }, new Label
        {
            Look = number,
            Components = { new LocalizedText(TB_STR_GLUB_INFO_SCREEN_MAX_LEVEL) },
        });
        var shards = ProgressTemplates.GlubShardsBar(440, Icons.GlubShard);
        // The border's width is set here and its colour by GlubDetailsPanel.Setup; without the
        // width the rarity's colour would have no line to show on.
        var levelPlate = new Row
        {
            Plate = Plate.Flat(Color.White, 44) with { BorderWidth = 6 },
            Size = new(RowWidth, 130),
            Spacing = 46,
            Children = { levelLabel, level, shards, highest },
        };
        // The bar and its ClipPlayer sit on the same control. The clips must be those of
        // GlubCardClips.Shards, since the panel plays them by these names.
        var panel = new GlubDetailsPanel
        {
            GlubDescrText = description,
            TribeText = tribe,
            TribeContainer = tribePlate,
            LevelUpContainer = levelPlate,
            GlubLvlLabel = levelLabel,
            GlubLvlText = level,
            GlubMaxLvlText = highest,
            GlubShardsProgress = shards.Get<GlubShardsBar>(),
            ShardsProgressAnimation = shards.Components.Add(new ClipPlayer { Target = shards, Unscaled = true, Clips = GlubCardClips.Shards() }),
        };
        return (new Column { Name = "Details", Spacing = 44, Components = { panel, Arriving() }, Children = { tribePlate, description, levelPlate } }, panel);
    }

    static (Control, GlubUpgradesPanel) List()
    {
        // Its width is relative to the parent: 900 + 20 - 1000 = -80, which makes it 920 wide in a
        // panel of 1000 and lets it stand out 10 units on each side of a row. It takes no touches
        // itself. It is not added to the view here but handed to the GlubUpgradesPanel.
        var cover = new Control
        {
            Name = "Locked",
            Floats = true,
            Anchors = Anchors.FillWidth(0),
            Size = new(RowWidth + 20 - PanelWidth, 0),
            Pivot = Places.Bottom,
            Plate = Plate.Flat(Palette.StoneEdge.WithAlpha(0.3f), 40),
            Touchable = false,
            Children =
            {
                new Control
                {
                    Size = new(84), Place = Places.UpperRight, Offset = new(-30, -30), Plate = Looks.Round.Plate,
                    Children = { new Image { Picture = Icons.Lock, Size = new(54) } },
                },
            },
        };
        // The plate is not seen, but its round corners cut off what leaves the card.
        var view = new ScrollView
        {
            Anchors = Anchors.Fill, Horizontal = false,
            Plate = Plate.Flat(Color.Clear, Looks.Card.Corner),
            Components = { Arriving() },
        };
        // The template is a function, so each call builds a new row of the shared width. Add
        // returns the component it was given, which lets the panel go out together with its view.
        return (view, view.Components.Add(new GlubUpgradesPanel
        {
            View = view,
            UpgradeItemTemplate = () => UpgradeTemplates.InfoItem(RowWidth),
            LockedUpgrades = cover,
        }));
    }

    /// <summary>For what a tab shows.</summary>
    static Appearing Arriving() => new() { From = 0.95f, Seconds = 0.18 };
}
