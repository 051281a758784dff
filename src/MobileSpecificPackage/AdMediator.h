// Shares the full-screen adverts after races among the networks, in turns. A network that has nothing ready
// loses its turn.
#pragma once
#include <vector>

#include "MobileSpecificPackage/MobileAdverts.h"

struct AdMediatorType {
    static constexpr int NONE = 0, ADMOB = 1, PLAYHAVEN = 2, HEYZAP = 3, APPSPONSOR = 4, REVMOB = 5,
                         ADBUDDIZ = 6;
};

class AdMediator {
public:
    static void InitOnce();

    // One turn. True when it went to a network, whether or not an advert shows.
    static bool Update();

    inline static std::vector<int> orderList;
    inline static int initialSkip = 0;  // so many first turns go to nobody
    inline static int totalCount = 0, totalServed = 0;

    // Dormant: nothing in the game calls these.
    static bool TestRewardAdAvailable();
    // Calls back at once, without a reward, when no advert is ready.
    static void ShowRewardAd(const MobileAdverts::RewardCallback& callback);

    static std::vector<int>& ShuffleOrder(std::vector<int>& list, int swaps = 100);
};
